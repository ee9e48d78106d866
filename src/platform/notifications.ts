import * as Notifications from 'expo-notifications';
import DeviceInfo from 'react-native-device-info';

import { PUSH_PROJECT_ID } from './buildSettings';
import { askOtherApp } from './otherApp';
import { plainStore } from './plainStore';
import {
  PRESS_TASK,
  type NotificationButton,
  type NotificationPress,
  type PushNotificationData,
  type Reminder,
} from './pushNotificationData';
import { randomId } from './randomId';

const CHANNEL = 'default';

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

/** Until someone signs in, no push arrives any more. Offline the phone can't give that up; the next sign-in does. */
export function giveUpPushToken(): Promise<void> {
  givingUp = Notifications.unregisterForNotificationsAsync().catch(() => {});
  return givingUp;
}

/** Asks for her permission where it is still open. Null when this device can't or may not receive anything. */
export async function registerForPushNotifications(): Promise<string | null> {
  if (await DeviceInfo.isEmulator()) return null;
  await givingUp;

  const { granted } = await Notifications.getPermissionsAsync();
  if (!granted && !(await askOtherApp(Notifications.requestPermissionsAsync)).granted) return null;

  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: 'Default',
    importance: Notifications.AndroidImportance.HIGH,
    vibrationPattern: [0, 250, 250, 250],
  });
  const { data } = await Notifications.getExpoPushTokenAsync({
    projectId: PUSH_PROJECT_ID,
    deviceId: await pushDevice(),
  });
  await Notifications.setAutoServerRegistrationEnabledAsync(false); // it would wake the address of the installation
  return data;
}

/**
 * The service goes on sending her pushes to the address that it knows. That is the installation's, and reaches whoever
 * signs in here next, unless each session passes for a phone of its own.
 */
async function pushDevice(): Promise<string> {
  const known = await plainStore.get('push_device');
  if (known) return known;
  const device = randomId();
  await plainStore.set('push_device', device);
  return device;
}

/** Whether the system shows her anything from this app. */
export const mayNotify = async (): Promise<boolean> => (await Notifications.getPermissionsAsync()).granted;

/** Calls the listener with the data of each notification that arrives while the app is open. Returns what ends it. */
export function onNotificationReceived(listener: (data: PushNotificationData) => void): () => void {
  const subscription = Notifications.addNotificationReceivedListener(({ request }) =>
    listener(request.content.data ?? {}),
  );
  return () => subscription.remove();
}

/** Calls the listener with each press, as long as the app runs. Returns what ends it. */
export function onNotificationPress(listener: (press: NotificationPress) => void): () => void {
  const subscription = Notifications.addNotificationResponseReceivedListener((response) =>
    listener(toPress(response)),
  );
  return () => subscription.remove();
}

/** The last press, which may have started the app. It is given once. */
export function takeLastPress(): NotificationPress | null {
  const response = Notifications.getLastNotificationResponse();
  if (response) Notifications.clearLastNotificationResponse();
  return response && toPress(response);
}

export const registerPressTask = async (): Promise<void> =>
  void (await Notifications.registerTaskAsync(PRESS_TASK));

/** The press that the task was run for. Null for a push. */
export function pressOfTask(payload: unknown): NotificationPress | null {
  const isPress = typeof payload === 'object' && payload !== null && 'actionIdentifier' in payload;
  return isPress ? toPress(payload as Notifications.NotificationResponse) : null;
}

/** The push that the task was run for, if it brought data only. The phone shows all others by itself, without buttons. */
export function pushOfTask(payload: unknown): { id: string; data: PushNotificationData } | null {
  const { messageId, data, notification } = (payload ?? {}) as Record<string, unknown>;
  if (typeof messageId !== 'string' || !data || notification) return null;
  return { id: messageId, data: unpackedData(data) };
}

/** At once. It takes the place of an earlier one with this id. */
export async function showNotification(id: string, reminder: Reminder): Promise<void> {
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    content: contentOf(reminder),
    trigger: { channelId: CHANNEL },
  });
}

function toPress({ actionIdentifier, notification }: Notifications.NotificationResponse): NotificationPress {
  const { identifier, content } = notification.request;
  return {
    notificationId: identifier,
    shownAt: notification.date,
    action: actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER ? null : actionIdentifier,
    category: content.categoryIdentifier,
    title: content.title,
    body: content.body,
    data: content.data ?? unpackedData(content as { dataString?: string }),
  };
}

/** A task gets the data as the phone holds it: as one text. */
function unpackedData({ dataString = '{}' }: { dataString?: string }): PushNotificationData {
  try {
    return JSON.parse(dataString) ?? {};
  } catch {
    return {};
  }
}

/** The buttons of all notifications of a category. None of them opens the app. */
export async function setNotificationButtons(category: string, buttons: NotificationButton[]): Promise<void> {
  await Notifications.setNotificationCategoryAsync(
    category,
    buttons.map(({ id, label, isDestructive = false }) => ({
      identifier: id,
      buttonTitle: label,
      options: { opensAppToForeground: false, isDestructive },
    })),
  );
}

export async function remindLater(reminder: Reminder, seconds: number): Promise<void> {
  await Notifications.scheduleNotificationAsync({
    content: contentOf(reminder),
    trigger: { type: Notifications.SchedulableTriggerInputTypes.TIME_INTERVAL, seconds, channelId: CHANNEL },
  });
}

const contentOf = ({ category, data, ...texts }: Reminder) => ({
  ...texts,
  data: { ...data },
  categoryIdentifier: category ?? undefined,
});

/** Takes back what is shown, what was to be shown later, and the number on the app's icon. */
export async function clearNotifications(): Promise<void> {
  await Notifications.dismissAllNotificationsAsync();
  await Notifications.cancelAllScheduledNotificationsAsync();
  await setBadgeCount(0);
}

/** For a press on one of its buttons, after which the phone leaves the notification standing. */
export const takeBackNotification = (id: string): Promise<void> => Notifications.dismissNotificationAsync(id);

/**
 * The number on the app's icon. Not every launcher shows one. With a 0 Android also takes back every notification, and one
 * that she hasn't answered yet has to stay: so it counts.
 */
export async function setBadgeCount(count: number): Promise<void> {
  const shown = count === 0 ? await Notifications.getPresentedNotificationsAsync() : [];
  await Notifications.setBadgeCountAsync(count || shown.length);
}
