import {
  addBreadcrumb,
  BreadcrumbCategory,
  currentSession,
  useAiConsentStatus,
  useDiscardSession,
  useSendMessageSync,
  useSmartLogStream,
  useUploadSmartLogPhoto,
  useVoiceTranscription,
  type LocalFile,
  type SmartLogMessageRequest,
  type ToolAction,
} from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { useEffect, useRef, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { pictureNamed } from '@/platform/localFile';
import { haptics, useConfirm, useSnackbar } from '@/ui';
import { MAX_PHOTOS, useDraft } from './composer/useDraft';
import type { SuggestionChip } from './composer/useSuggestionChips';
import { useSmartLogStore } from './conversationStore';
import { useRestoredConversation } from './useRestoredConversation';

export type SmartLogItem =
  | { type: 'message'; role: 'user' | 'assistant'; content: string; imageUrls?: string[]; isVoice?: boolean }
  | { type: 'tool_action'; action: ToolAction }
  | { type: 'streaming'; content: string };

/** The conversation with the assistant: what was said, what is being said, and what she is about to say. */
export function useSmartLogScreen() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const router = useRouter();
  const confirm = useConfirm();
  const stream = useSmartLogStream();
  const sendSync = useSendMessageSync();
  const uploadPhoto = useUploadSmartLogPhoto();
  const transcribe = useVoiceTranscription();
  const { mutate: discardSession } = useDiscardSession();
  const { refetch: askForConsent } = useAiConsentStatus();
  const { setActiveConversationId, clear } = useSmartLogStore();

  const [history, setHistory] = useState<SmartLogItem[]>([]);
  const draft = useDraft();
  /** From the first photo of a message to the last word of its answer. */
  const [isSending, showSending] = useState(false);
  const isBusy = useRef(false); // a second press comes before the button is seen to sleep
  const setIsSending = (isOn: boolean) => {
    isBusy.current = isOn;
    showSending(isOn);
  };
  const [isRecording, setIsRecording] = useState(false);
  const restored = useRestoredConversation({
    onRestored: (items, id) => {
      setHistory((later) => [...items, ...later]);
      stream.setConversationId(id);
    },
    onLost: clear,
  });

  const { conversationId } = stream;
  useEffect(() => {
    if (conversationId) setActiveConversationId(conversationId);
  }, [conversationId, setActiveConversationId]);

  const chat = useRef(0);
  /** Tells whether it is still the chat in which something was begun, and hers. What belongs to an earlier one stops. */
  const watchChat = () => {
    const [begunIn, session] = [chat.current, currentSession()];
    return () => chat.current === begunIn && currentSession() === session;
  };

  const add = (...items: SmartLogItem[]) => setHistory((earlier) => [...earlier, ...items]);

  const sendUserMessage = async (text: string, { isVoice = false } = {}) => {
    const photos = draft.photosNow();
    if (isBusy.current || isEmpty(text, photos)) return;
    const isSameChat = watchChat();
    const content = text.trim() || t('smartLog.analyzePhoto');
    const message = bubble(content, photos, isVoice);
    draft.setText('');
    add(message);

    setIsSending(true);
    let unsent = photos;
    try {
      const uploaded = await Promise.all(photos.map(upload));
      if (!isSameChat()) return;
      const sent = uploaded.filter(({ photo }) => draft.photosNow().includes(photo));
      unsent = sent.map(({ photo }) => photo);
      if (unsent.length < photos.length) {
        const corrected = isEmpty(text, unsent) ? [] : [bubble(content, unsent, isVoice)];
        setHistory((items) => items.flatMap((item) => (item === message ? corrected : item)));
      }
      if (isEmpty(text, unsent)) return;
      draft.setPhotos([]);
      addBreadcrumb({
        category: BreadcrumbCategory.AI,
        message: 'smart-log started',
        data: { imageCount: sent.length, isVoice },
      });
      const hasArrived = await exchange(isSameChat, {
        content,
        conversationId: conversationNow(),
        ...(sent.length > 0 && { imageUrl: sent[0]!.url, imageUrls: sent.map(({ url }) => url) }),
        targetDate: stream.targetDate,
      });
      if (!hasArrived) draft.restore(text, unsent);
    } catch (failure) {
      if (!isSameChat()) return;
      refuse(failure instanceof Error ? failure.message : '');
      draft.restore(text, unsent);
    } finally {
      if (isSameChat()) setIsSending(false);
    }
  };

  const upload = async (photo: LocalFile) => {
    const { imageUrl } = await uploadPhoto.mutateAsync(pictureNamed('smart-log-photo', photo));
    return { photo, url: imageUrl };
  };

  /** Answers whether the service has got the message, whatever became of it there. */
  const exchange = async (isSameChat: () => boolean, request: SmartLogMessageRequest): Promise<boolean> => {
    const { ok, answer, reason, statusCode, message } = await stream.sendMessage(request);
    if (!isSameChat()) return true;
    if (ok) {
      // together with the end of the live items, so that nothing is gone or shown twice for a moment
      setIsSending(false);
      add(...answered(answer!.toolActions, answer!.streamingText));
    } else if (statusCode === 403) {
      void askForConsent();
      return false;
    } else if (reason === 'transport') return exchangeAtOnce(isSameChat, request);
    else if (reason === 'enqueued') show({ message: t('alert.smartLogEnqueued'), type: 'info' });
    else if (message !== 'aborted') refuse(message);
    return true;
  };

  /** The stream can't be had. The whole answer in one piece still may. */
  const exchangeAtOnce: typeof exchange = async (isSameChat, request) => {
    const reply = await sendSync.mutateAsync(request).catch(() => null);
    if (!isSameChat()) return true;
    if (!reply) {
      refuse();
      return false;
    }
    add(...answered(reply.toolActions, reply.text));
    stream.setConversationId(reply.conversationId);
    return true;
  };

  const refuse = (message?: string) =>
    show({ message: message || t('alert.smartLogFallback'), type: 'error' });

  const startAnew = () => {
    const id = conversationNow();
    chat.current++;
    setHistory([]);
    draft.setPhotos([]);
    setIsSending(false);
    transcribe.reset();
    stream.startAnew();
    clear();
    restored.dismiss();
    if (id) discardSession(id);
  };

  const handleNewChat = () => {
    haptics.light();
    if (history.length === 0) return startAnew();
    confirm({
      title: t('smartLog.newChatConfirmTitle'),
      message: t('smartLog.newChatConfirmBody'),
      actions: [
        { label: t('smartLog.discardConfirm'), variant: 'danger', onPress: startAnew },
        { label: t('common.cancel'), variant: 'ghost', onPress: () => {} },
      ],
    });
  };

  const handleSuggestionSelect = ({ message, prompt }: SuggestionChip) => {
    haptics.light();
    if (prompt) add({ type: 'message', role: 'assistant', content: prompt });
    else void sendUserMessage(message);
  };

  const handleRecordingComplete = async (uri: string) => {
    setIsRecording(false);
    const isSameChat = watchChat();
    const text = await transcribe.mutateAsync(uri).catch(() => null);
    if (!isSameChat()) return;
    if (text === null || isEmpty(text, draft.photosNow())) {
      show({ message: t('smartLog.voiceTranscriptionFailed'), type: 'error' });
    } else await sendUserMessage(text, { isVoice: true });
  };

  const live = isSending ? liveItems(stream.toolActions, stream.streamingText) : [];
  const messages = [...history, ...live];
  return {
    messages,
    inputText: draft.text,
    setInputText: draft.setText,
    isSending,
    isRestoring: restored.isLoading && messages.length === 0,
    isRestoreInFlight: restored.isLoading,
    suggestions: stream.suggestions.length > 0 ? stream.suggestions : undefined,
    selectedImages: draft.photos,
    maxPhotos: MAX_PHOTOS,
    isRecording,
    isTranscribing: transcribe.isPending,
    handleSend() {
      if (restored.isLoading || isBusy.current) return;
      haptics.light();
      void sendUserMessage(draft.text);
    },
    handleSuggestionSelect,
    handleImageSelected: (image: LocalFile) =>
      draft.setPhotos((photos) => [...photos, image].slice(0, MAX_PHOTOS)),
    handleClearImage: (index: number) => draft.setPhotos((photos) => photos.toSpliced(index, 1)),
    handleNewChat,
    handleClose: () => (router.canGoBack() ? router.back() : router.replace('/(app)/(tabs)/today')),
    handleStartRecording: () => setIsRecording(true),
    handleRecordingComplete,
    handleCancelRecording: () => setIsRecording(false),
  };
}

/** Always the current one. A send that has waited for something knows only how the screen was when it began. */
const conversationNow = () => useSmartLogStore.getState().activeConversationId ?? undefined;

const isEmpty = (text: string, photos: LocalFile[]) => text.trim() === '' && photos.length === 0;

const bubble = (content: string, photos: LocalFile[], isVoice: boolean): SmartLogItem => ({
  type: 'message',
  role: 'user',
  content,
  isVoice,
  ...(photos.length > 0 && { imageUrls: photos.map(({ uri }) => uri) }),
});

const actionItems = (actions: ToolAction[]): SmartLogItem[] =>
  actions.map((action) => ({ type: 'tool_action', action }));

const answered = (actions: ToolAction[], content: string): SmartLogItem[] => [
  ...actionItems(actions),
  ...(content.trim() ? [{ type: 'message', role: 'assistant', content } as const] : []),
];

const liveItems = (actions: ToolAction[], content: string): SmartLogItem[] => [
  ...actionItems(actions),
  ...(content ? [{ type: 'streaming', content } as const] : []),
];
