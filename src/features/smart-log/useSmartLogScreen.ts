import {
  addBreadcrumb,
  BreadcrumbCategory,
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
import { useEffect, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { haptics, useConfirm, useSnackbar } from '@/ui';
import type { SuggestionChip } from './composer/useSuggestionChips';
import { useSmartLogStore } from './conversationStore';
import { useRestoredConversation } from './useRestoredConversation';

export type SmartLogItem =
  | { type: 'message'; role: 'user' | 'assistant'; content: string; imageUrls?: string[]; isVoice?: boolean }
  | { type: 'tool_action'; action: ToolAction }
  | { type: 'streaming'; content: string };

const MAX_PHOTOS = 4;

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
  const { activeConversationId, setActiveConversationId, clear } = useSmartLogStore();

  const [history, setHistory] = useState<SmartLogItem[]>([]);
  const [inputText, setInputText] = useState('');
  const [selectedImages, setSelectedImages] = useState<LocalFile[]>([]);
  /** From the first photo of a message to the last word of its answer. */
  const [isSending, setIsSending] = useState(false);
  const [isRecording, setIsRecording] = useState(false);
  const restored = useRestoredConversation({
    onRestored: (items, id) => {
      if (items.length > 0) setHistory(items);
      stream.setConversationId(id);
    },
    onLost: clear,
  });

  const { conversationId } = stream;
  useEffect(() => {
    if (conversationId) setActiveConversationId(conversationId);
  }, [conversationId, setActiveConversationId]);

  const add = (...items: SmartLogItem[]) => setHistory((earlier) => [...earlier, ...items]);
  const refuse = (message?: string) =>
    show({ message: message || t('alert.smartLogFallback'), type: 'error' });

  const sendUserMessage = async (text: string, { isVoice = false } = {}) => {
    const photos = selectedImages;
    if (isSending || (text.trim() === '' && photos.length === 0)) return;
    setInputText('');
    const content = text.trim() || t('smartLog.analyzePhoto');
    const imageUrls = photos.map(({ uri }) => uri);
    add({ type: 'message', role: 'user', content, isVoice, ...(photos.length > 0 && { imageUrls }) });

    setIsSending(true);
    try {
      const uploaded = await Promise.all(photos.map((photo) => uploadPhoto.mutateAsync(photo)));
      setSelectedImages([]);
      addBreadcrumb({
        category: BreadcrumbCategory.AI,
        message: 'smart-log started',
        data: { imageCount: uploaded.length, isVoice },
      });
      await exchange({
        content,
        conversationId: stream.conversationId,
        ...(uploaded.length > 0 && {
          imageUrl: uploaded[0]!.imageUrl,
          imageUrls: uploaded.map(({ imageUrl }) => imageUrl),
        }),
        targetDate: stream.targetDate,
      });
    } catch (failure) {
      refuse(failure instanceof Error ? failure.message : '');
    } finally {
      setIsSending(false);
    }
  };

  const exchange = async (request: SmartLogMessageRequest) => {
    const { ok, answer, reason, statusCode, message } = await stream.sendMessage(request);
    if (ok) {
      // together with the end of the live items, so that nothing is gone or shown twice for a moment
      setIsSending(false);
      add(...answered(answer!.toolActions, answer!.streamingText));
    } else if (statusCode === 403) void askForConsent();
    else if (reason === 'transport') await exchangeAtOnce(request);
    else if (reason === 'enqueued') show({ message: t('alert.smartLogEnqueued'), type: 'info' });
    else if (message !== 'aborted') refuse(message);
  };

  /** The stream can't be had. The whole answer in one piece still may. */
  const exchangeAtOnce = async (request: SmartLogMessageRequest) => {
    try {
      const reply = await sendSync.mutateAsync(request);
      add(...answered(reply.toolActions, reply.text));
      stream.setConversationId(reply.conversationId);
    } catch {
      refuse();
    }
  };

  const startAnew = () => {
    const id = stream.conversationId ?? activeConversationId;
    setHistory([]);
    setSelectedImages([]);
    setIsSending(false);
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
    try {
      const text = await transcribe.mutateAsync(uri);
      if (text.trim() === '') throw new Error('Nothing was said');
      await sendUserMessage(text, { isVoice: true });
    } catch {
      show({ message: t('smartLog.voiceTranscriptionFailed'), type: 'error' });
    }
  };

  const live = isSending ? liveItems(stream.toolActions, stream.streamingText) : [];
  const messages = [...history, ...live];
  return {
    messages,
    inputText,
    setInputText,
    isSending,
    isRestoring: restored.isLoading && messages.length === 0,
    isRestoreInFlight: restored.isLoading,
    suggestions: stream.suggestions.length > 0 ? stream.suggestions : undefined,
    selectedImages,
    maxPhotos: MAX_PHOTOS,
    isRecording,
    isTranscribing: transcribe.isPending,
    handleSend() {
      if (restored.isLoading || isSending) return;
      haptics.light();
      void sendUserMessage(inputText);
    },
    handleSuggestionSelect,
    handleImageSelected: (image: LocalFile) =>
      setSelectedImages((images) => [...images, image].slice(0, MAX_PHOTOS)),
    handleClearImage: (index: number) => setSelectedImages((images) => images.toSpliced(index, 1)),
    handleNewChat,
    handleClose: () => (router.canGoBack() ? router.back() : router.replace('/(app)/(tabs)/today')),
    handleStartRecording: () => setIsRecording(true),
    handleRecordingComplete,
    handleCancelRecording: () => setIsRecording(false),
  };
}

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
