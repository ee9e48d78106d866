import type { NotificationType } from '@ambrel/domain';

import { useChange } from '../changes';
import { apiClient } from '../client';

/** Lifts the mute of one kind of push. No screen offers it, so the entry of the hooks leaves it out. */
export const useUnmutePushType = () =>
  useChange(
    'preferences',
    async (type: NotificationType) =>
      void (await apiClient.post('/notifications/unmute-push-type', { type })),
  );
