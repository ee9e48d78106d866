import type {
  NotificationButton,
  NotificationPress,
  PushNotificationData,
  Reminder,
} from './pushNotificationData';

// The browser build gets no pushes. Events of the page stand in for one that arrives, and for a press on one:
// window.dispatchEvent(new CustomEvent('push', { detail: { type: 'login_code', code: '482913' } }))
// window.dispatchEvent(new CustomEvent('push-press', { detail: { category: 'mood_check', action: 'GOOD' } }))

/**
 * Without an action it is a tap on the notification itself. Two presses with one id are the same press. `shownAt` is the
 * instant at which the notification came: now, where it is missing.
 */
interface PressEvent extends Partial<Omit<NotificationPress, 'notificationId' | 'shownAt'>> {
  id?: string;
  shownAt?: string | number;
}

export function configureNotificationHandler(): void {}

export const registerForPushNotifications = async (): Promise<string | null> => null;

export const mayNotify = async (): Promise<boolean> => false;

export async function giveUpPushToken(): Promise<void> {}

export function onNotificationReceived(listener: (data: PushNotificationData) => void): () => void {
  const handle = (event: Event) => listener((event as CustomEvent<PushNotificationData>).detail);
  window.addEventListener('push', handle);
  return () => window.removeEventListener('push', handle);
}

export function onNotificationPress(listener: (press: NotificationPress) => void): () => void {
  const handle = (event: Event) => listener(toPress((event as CustomEvent<PressEvent>).detail));
  window.addEventListener('push-press', handle);
  return () => window.removeEventListener('push-press', handle);
}

const arrivals = new Map<string, number>();

function toPress({ id = String(Math.random()), shownAt, ...press }: PressEvent): NotificationPress {
  const cameAt = shownAt === undefined ? (arrivals.get(id) ?? Date.now()) : new Date(shownAt).getTime();
  arrivals.set(id, cameAt);
  return {
    notificationId: id,
    shownAt: cameAt,
    action: null,
    category: null,
    title: null,
    body: null,
    data: {},
    ...press,
  };
}

export const takeLastPress = (): NotificationPress | null => null;

export async function registerPressTask(): Promise<void> {}

export const pressOfTask = (_payload: unknown): NotificationPress | null => null;

export const pushOfTask = (_payload: unknown): { id: string; data: PushNotificationData } | null => null;

export async function showNotification(_id: string, _reminder: Reminder): Promise<void> {}

export async function setNotificationButtons(
  _category: string,
  _buttons: NotificationButton[],
): Promise<void> {}

export async function remindLater(_reminder: Reminder, _seconds: number): Promise<void> {}

export async function takeBackNotification(_id: string): Promise<void> {}

export const setBadgeCount = async (_count: number): Promise<void> => {};

export async function clearNotifications(): Promise<void> {}
