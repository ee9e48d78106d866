import type { PushNotificationData } from './pushNotificationData';

// The browser build gets no pushes. An event of the page stands in for one that arrives:
// window.dispatchEvent(new CustomEvent('push', { detail: { type: 'login_code', code: '482913' } }))

export function configureNotificationHandler(): void {}

export const registerForPushNotifications = async (): Promise<string | null> => null;

export async function giveUpPushToken(): Promise<void> {}

export function onNotificationReceived(listener: (data: PushNotificationData) => void): () => void {
  const handle = (event: Event) => listener((event as CustomEvent<PushNotificationData>).detail);
  window.addEventListener('push', handle);
  return () => window.removeEventListener('push', handle);
}

export const setBadgeCount = async (_count: number): Promise<void> => {};

export async function clearNotifications(): Promise<void> {}
