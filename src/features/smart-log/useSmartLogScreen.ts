import { discardConversation, type LocalFile } from '@ambrel/api-client';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';

import { useI18nContext } from '@/i18n';
import { announce } from '@/platform/announce';
import { useLostPicture } from '@/platform/lostPicture';
import { haptics, plainText, useConfirm, useSnackbar } from '@/ui';
import type { SuggestionChip } from './composer/useSuggestionChips';
import { itemsOf, MAX_PHOTOS, type Conversation } from './conversation';
import { leaveConversation, useConversation } from './conversationStore';

/** The conversation with the assistant: what was said, what is being said, and what she is about to say. */
export function useSmartLogScreen() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const router = useRouter();
  const confirm = useConfirm();
  const conversation = useConversation();
  const state = useStore(conversation);
  const { text, photos, isSending, isRestoring, isTranscribing } = state;
  const [isRecording, setIsRecording] = useState(false);
  useLostPicture('/(app)/smart-log', conversation.addPhoto);
  useAnswersAloud(conversation);

  const tell = async (end: ReturnType<Conversation['send']>) => {
    const notice = await end;
    if (notice && !conversation.getState().isOver) show(notice);
  };
  const restore = useEffectEvent(() => void tell(conversation.restore()));
  useEffect(() => restore(), []);

  const startAnew = () => {
    const { id, text: draft } = conversation.getState();
    leaveConversation(draft);
    if (id) discardConversation(id).catch(() => {});
  };

  const handleNewChat = () => {
    haptics.light();
    if (state.items.length === 0) return startAnew();
    confirm({
      title: t('smartLog.newChatConfirmTitle'),
      message: t('smartLog.newChatConfirmBody'),
      actions: [
        { label: t('smartLog.discardConfirm'), variant: 'danger', onPress: startAnew },
        { label: t('common.cancel'), variant: 'ghost', onPress: () => {} },
      ],
    });
  };

  const messages = itemsOf(state);
  return {
    messages,
    inputText: text,
    setInputText: conversation.setText,
    isSending,
    isRestoring: isRestoring && messages.length === 0,
    isRestoreInFlight: isRestoring,
    suggestions: state.answer.suggestions,
    selectedImages: photos,
    maxPhotos: MAX_PHOTOS,
    isRecording,
    isTranscribing,
    handleSend() {
      if (isRestoring || conversation.getState().isSending) return;
      haptics.light();
      void tell(conversation.send(text));
    },
    handleSuggestionSelect({ message, prompt }: SuggestionChip) {
      haptics.light();
      if (prompt) conversation.ask(prompt);
      else void tell(conversation.send(message));
    },
    handleImageSelected: (image: LocalFile) => conversation.addPhoto(image),
    handleClearImage: conversation.removePhoto,
    handleNewChat,
    handleClose: () => (router.canGoBack() ? router.back() : router.replace('/(app)/(tabs)/today')),
    handleStartRecording: () => setIsRecording(true),
    handleRecordingComplete(uri: string) {
      setIsRecording(false);
      void tell(conversation.sendVoice(uri));
    },
    handleCancelRecording: () => setIsRecording(false),
  };
}

/** Says what the assistant has answered to whoever can't see it arrive. What is only brought back was heard before. */
function useAnswersAloud(conversation: Conversation): void {
  useEffect(
    () =>
      conversation.subscribe((now, before) => {
        const newest = now.items.at(-1);
        if (before.isRestoring || newest === before.items.at(-1)) return;
        if (newest?.type === 'message' && newest.role === 'assistant') announce(plainText(newest.content));
      }),
    [conversation],
  );
}
