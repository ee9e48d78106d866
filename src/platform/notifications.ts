import * as Notifications from 'expo-notifications';
import DeviceInfo from 'react-native-device-info';

import { PUSH_PROJECT_ID } from './buildSettings';
import type { PushNotificationData } from './pushNotificationData';

/** Shown by the system also while the app is open. */
export function configureNotificationHandler(): void {
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: true,
    }),
  });
}

let givingUp: Promise<void> = Promise.resolve();

/**
 * The service knows the phone by this token and goes on sending her pushes to it. Without the token none arrives, and
 * the next user gets a new one. Offline the phone can't give it up; the next sign-in does.
 */
export function giveUpPushToken(): Promise<void> {
  givingUp = Notifications.unregisterForNotificationsAsync().catch(() => {});
  return givingUp;
}

/** Asks for her permission where it is still open. Null when this device can't or may not receive anything. */
export async function registerForPushNotifications(): Promise<string | null> {
  if (await DeviceInfo.isEmulator()) return null;
  await givingUp;

  const { granted } = await Notifications.getPermissionsAsync();
  if (!granted && !(await Notifications.requestPermissionsAsync()).granted) return null;

  await Notifications.setNotificationChannelAsync('default', {
    name: 'Default',
    importance: Notifications.AndroidImportance.HIGH,
    vibrationPattern: [0, 250, 250, 250],
  });
  return (await Notifications.getExpoPushTokenAsync({ projectId: PUSH_PROJECT_ID })).data;
}

/** Calls the listener with the data of each notification that arrives while the app is open. Returns what ends it. */
export function onNotificationReceived(listener: (data: PushNotificationData) => void): () => void {
  const subscription = Notifications.addNotificationReceivedListener(({ request }) =>
    listener(request.content.data ?? {}),
  );
  return () => subscription.remove();
}

/** Takes back what is shown, what was to be shown later, and the number on the app's icon. */
export async function clearNotifications(): Promise<void> {
  await Notifications.dismissAllNotificationsAsync();
  await Notifications.cancelAllScheduledNotificationsAsync();
  await setBadgeCount(0);
}

/** The number on the app's icon. Not every launcher shows one. */
export const setBadgeCount = async (count: number): Promise<void> =>
  void (await Notifications.setBadgeCountAsync(count));
