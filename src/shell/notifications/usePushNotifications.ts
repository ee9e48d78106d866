import { apiClient } from '@ambrel/api-client';
import { useEffect } from 'react';

import { configureNotificationHandler, registerForPushNotifications } from '@/platform/notifications';

/** Lets the service reach this device while she is signed in. */
export function usePushNotifications(): void {
  useEffect(() => {
    configureNotificationHandler();
    registerDevice().catch(() => {}); // the next start of the signed-in area tries again
  }, []);
}

async function registerDevice(): Promise<void> {
  const pushToken = await registerForPushNotifications();
  if (pushToken) await apiClient.patch('/auth/push-token', { pushToken });
}
