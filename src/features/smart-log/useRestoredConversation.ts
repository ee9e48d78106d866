import { conversationQuery, type SmartLogConversation } from '@ambrel/api-client';
import { AiConversationStatus, AiMessageRole } from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useSnackbar } from '@/ui';
import { useSmartLogStore } from './conversationStore';
import type { SmartLogItem } from './useSmartLogScreen';

interface Restored {
  onRestored: (items: SmartLogItem[], conversationId: string) => void;
  /** It can't be gone on with. */
  onLost: () => void;
}

/** Brings back the conversation that she left, once, when the chat opens. */
export function useRestoredConversation({ onRestored, onLost }: Restored) {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const cache = useQueryClient();
  const [id] = useState(() => useSmartLogStore.getState().activeConversationId);
  const [isLoading, setIsLoading] = useState(id !== null);
  const isDismissed = useRef(false);

  const restore = useEffectEvent(async (conversationId: string) => {
    const conversation = await cache.fetchQuery(conversationQuery(conversationId)).catch(() => null);
    if (isDismissed.current) return; // she has begun a new one meanwhile
    setIsLoading(false);
    if (!conversation) show({ message: t('smartLog.restoreFailed'), type: 'error' });
    if (!conversation || conversation.status === AiConversationStatus.DISCARDED) onLost();
    else onRestored(itemsOf(conversation), conversationId);
  });
  useEffect(() => {
    isDismissed.current = false;
    if (id) void restore(id);
    return () => {
      isDismissed.current = true;
    };
  }, [id]);

  const dismiss = () => {
    isDismissed.current = true;
    setIsLoading(false);
  };
  return { isLoading, dismiss };
}

/** Her words, and what the assistant answered. What it did in between stands in her log. */
function itemsOf({ messages }: SmartLogConversation): SmartLogItem[] {
  return messages.flatMap(({ role, content, imageUrls }): SmartLogItem[] => {
    const images = imageUrls.length > 0 ? { imageUrls } : {};
    if (role === AiMessageRole.USER) return [{ type: 'message', role: 'user', content, ...images }];
    if (role !== AiMessageRole.ASSISTANT || content.trim() === '') return [];
    return [{ type: 'message', role: 'assistant', content, ...images }];
  });
}
