import { watchSession } from '@ambrel/api-client';
import { NotificationType } from '@ambrel/domain';
import { router, type Href } from 'expo-router';

import { onNotificationPress, takeLastPress } from '@/platform/notifications';
import type { NotificationPress } from '@/platform/pushNotificationData';
import { untilOpen } from '@/platform/shut';
import { handleOnce } from '../handleOnce';
import { textOf } from '../textOf';
import { navigateToDeepLink } from './deepLinks';

/** These always open the same screen, whatever link they carry. */
const SCREENS: ReadonlyMap<string, Href> = new Map<string, Href>([
  [NotificationType.CONTRACEPTION_REMINDER, '/(app)/(tabs)/today'],
  [NotificationType.PERIOD_REMINDER, '/(app)/(tabs)/calendar'],
  [NotificationType.FERTILE_WINDOW, '/(app)/(tabs)/calendar'],
  [NotificationType.OVULATION_DAY, '/(app)/(tabs)/calendar'],
  [NotificationType.CYCLE_SUMMARY, '/(app)/(tabs)/calendar'],
  [NotificationType.PMS_APPROACHING, '/(app)/log'],
  [NotificationType.LOG_REMINDER, '/(app)/log'],
  [NotificationType.PARTNER_UPDATE, '/(app)/partner-management'],
  [NotificationType.PARTNER_INVITE, '/(app)/partner-management'],
  [NotificationType.ACCOUNT_SECURITY, '/(app)/(tabs)/profile'],
  [NotificationType.STREAK_MILESTONE, '/(app)/(tabs)/activity'],
]);

/** These follow their own link. This is where they lead without one that we know. */
export const DEFAULT_DEEP_LINKS: ReadonlyMap<string, string> = new Map([
  [NotificationType.HEALTH_INSIGHT, 'ambrel://today'],
  [NotificationType.SYSTEM, 'ambrel://today'],
  [NotificationType.MEDICATION_REMINDER, 'ambrel://today'],
  [NotificationType.STRESS_CHECK, 'ambrel://log'],
  [NotificationType.AI_READY, 'ambrel://ai'],
]);

/** Opens what a notification is about, tapped on the phone or in the inbox. Some are about nothing that could open. */
export function routeNotificationTap(type: string | undefined, deepLink: string | null): void {
  const screen = SCREENS.get(type ?? '');
  const defaultLink = DEFAULT_DEEP_LINKS.get(type ?? '');
  if (screen) router.push(screen);
  else if (defaultLink) void followLink(deepLink ?? defaultLink, defaultLink);
}

async function followLink(link: string, defaultLink: string): Promise<void> {
  if (!(await navigateToDeepLink(link))) await navigateToDeepLink(defaultLink);
}

/** Follows the taps on notifications. Returns what ends it. */
export const setupNotificationResponseListener = (): (() => void) => onNotificationPress(routePress);

/** Follows the tap that has opened the app. */
export function consumeColdStartNotification(): void {
  const press = takeLastPress();
  if (press) routePress(press);
}

function routePress(press: NotificationPress): void {
  if (press.action !== null) return; // a button
  const { type, deepLink } = press.data;
  const isSameSession = watchSession();
  void handleOnce(press, async () => {
    await untilOpen(); // the app lock decides first
    if (isSameSession()) routeNotificationTap(textOf(type), textOf(deepLink) ?? null);
  });
}
