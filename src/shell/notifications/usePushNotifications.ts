import { apiClient } from '@ambrel/api-client';
import { useEffect } from 'react';

import { useI18nContext } from '@/i18n';
import {
  configureNotificationHandler,
  registerForPushNotifications,
  registerPressTask,
} from '@/platform/notifications';
import { registerNotificationCategories } from './answers/categories';
import { openIncomingLinks } from './taps/incomingLinks';
import { consumeColdStartNotification, setupNotificationResponseListener } from './taps/routeNotificationTap';

/** Lets the service reach this device while she is signed in, and her answers reach the service. */
export function usePushNotifications(): void {
  const { locale } = useI18nContext();
  useEffect(() => {
    registerNotificationCategories(locale).catch((failure) =>
      console.warn('[PushNotifications] Failed to register categories:', failure),
    );
  }, [locale]);

  useEffect(() => {
    configureNotificationHandler();
    registerDevice().catch(() => {}); // the next start of the signed-in area tries again
    registerPressTask().catch(() => {});
    const stopTaps = setupNotificationResponseListener();
    consumeColdStartNotification();
    const stopLinks = openIncomingLinks();
    return () => {
      stopTaps();
      stopLinks();
    };
  }, []);
}

async function registerDevice(): Promise<void> {
  const pushToken = await registerForPushNotifications();
  if (pushToken) await apiClient.patch('/auth/push-token', { pushToken });
}
