import { create } from 'zustand';

import { useAuthStore } from '@/session';
import { createConversation } from './conversation';

const useConversationStore = create(() => ({ current: createConversation() }));

/** The conversation that goes on when the chat is opened again. Kept in memory only. */
export const useConversation = () => useConversationStore((state) => state.current);

/** The next message begins a new conversation, and what she is writing may go into it. */
export function leaveConversation(draft?: string): void {
  useConversationStore.getState().current.end();
  useConversationStore.setState({ current: createConversation(draft) });
}

// A conversation belongs to whoever held it.
useAuthStore.subscribe((now, before) => {
  if (now.userId !== before.userId) leaveConversation();
});
