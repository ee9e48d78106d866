import { create } from 'zustand';

import { useAuthStore } from '@/session';

interface ConversationState {
  /** The conversation that goes on when the chat is opened again. Kept in memory only. */
  activeConversationId: string | null;
  setActiveConversationId: (id: string) => void;
  clear: () => void;
}

export const useSmartLogStore = create<ConversationState>((set) => ({
  activeConversationId: null,
  setActiveConversationId: (activeConversationId) => set({ activeConversationId }),
  clear: () => set({ activeConversationId: null }),
}));

// A conversation belongs to whoever held it.
useAuthStore.subscribe((now, before) => {
  if (now.userId !== before.userId) useSmartLogStore.getState().clear();
});
