import type { NotificationType } from '@ambrel/domain';
import { useMutation, useQueryClient } from '@tanstack/react-query';

import { apiClient } from '../client';
import { preferencesQuery } from './preferences';

/** Lifts the mute of one kind of push. No screen offers it, so the entry of the hooks leaves it out. */
export function useUnmutePushType() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (type: NotificationType) =>
      void (await apiClient.post('/notifications/unmute-push-type', { type })),
    onSuccess: () => void cache.invalidateQueries({ queryKey: preferencesQuery.queryKey }),
  });
}
