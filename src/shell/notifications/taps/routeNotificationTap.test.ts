import { apiClient } from '@ambrel/api-client';
import { waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';
import { router } from 'expo-router';

import { useShut } from '@/platform/shut';
import { signIn, startLocalService } from '@/testing/localService';
import { openIncomingLinks, redirectSystemPath } from './incomingLinks';
import {
  consumeColdStartNotification,
  routeNotificationTap,
  setupNotificationResponseListener,
} from './routeNotificationTap';

const service = startLocalService();
const open = jest.spyOn(router, 'push').mockImplementation(() => {});
beforeEach(async () => {
  open.mockClear();
  await signIn('tracking@example.com');
});

/** These open, and no other after them. */
async function expectOpened(routes: unknown[]): Promise<void> {
  const opened = () => open.mock.calls.map(([route]) => route);
  await waitFor(() => expect(opened()).toEqual(routes));
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(opened()).toEqual(routes);
}

const TODAY = '/(app)/(tabs)/today';
const CALENDAR = '/(app)/(tabs)/calendar';
const SETTINGS = '/(app)/(tabs)/profile';

it.each<[type: string | undefined, deepLink: string | null, routes: string[]]>([
  ['PERIOD_REMINDER', null, [CALENDAR]],
  ['LOG_REMINDER', 'ambrel://calendar', ['/(app)/log']], // only five types follow their link
  ['HEALTH_INSIGHT', 'ambrel://calendar', [CALENDAR]],
  ['HEALTH_INSIGHT', 'ambrel://calendar/', [TODAY]], // links match as a whole
  ['STRESS_CHECK', null, ['/(app)/log']],
  ['PERIOD_CHECK', 'ambrel://calendar', []],
  ['login_code', null, []],
  ['constructor', null, []],
  [undefined, 'ambrel://calendar', []],
])('a tap on %s with %s opens %j', async (type, deepLink, routes) => {
  routeNotificationTap(type, deepLink);
  await expectOpened(routes);
});

it('opens the assistant only while the service says that she agrees', async () => {
  await apiClient.delete('/gdpr/ai-consent');
  routeNotificationTap('AI_READY', null);
  await expectOpened([SETTINGS]);
  await apiClient.post('/gdpr/ai-consent/accept');
  routeNotificationTap('AI_READY', null);
  await expectOpened([SETTINGS, '/(app)/smart-log']);
  service.test.fail({ method: 'GET', path: '/gdpr/ai-consent/status', status: 500 });
  routeNotificationTap('AI_READY', null);
  await expectOpened([SETTINGS, '/(app)/smart-log', SETTINGS]);
});

const aResponse = (identifier: string, actionIdentifier = Notifications.DEFAULT_ACTION_IDENTIFIER) =>
  ({
    actionIdentifier,
    notification: { date: 1, request: { identifier, content: { data: { type: 'CYCLE_SUMMARY' } } } },
  }) as unknown as Notifications.NotificationResponse;

it('opens one screen for the tap that started the app, though the phone tells of it twice', async () => {
  let tell: (response: Notifications.NotificationResponse) => void = () => {};
  jest.spyOn(Notifications, 'addNotificationResponseReceivedListener').mockImplementation((listener) => {
    tell = listener;
    return { remove: () => {} };
  });
  const last = jest.spyOn(Notifications, 'getLastNotificationResponse').mockReturnValue(aResponse('first'));
  const forget = jest.spyOn(Notifications, 'clearLastNotificationResponse');

  setupNotificationResponseListener();
  consumeColdStartNotification();
  tell(aResponse('first'));
  await expectOpened([CALENDAR]);
  expect(forget).toHaveBeenCalledTimes(1);

  last.mockReturnValue(aResponse('second', 'YES')); // a button has started it: nothing opens, and it is forgotten
  consumeColdStartNotification();
  await expectOpened([CALENDAR]);
  expect(forget).toHaveBeenCalledTimes(2);
});

it('opens links from outside by the same table, as soon as she is signed in', async () => {
  expect(redirectSystemPath({ path: 'ambrel://quests', initial: true })).toBe('/');
  await expectOpened([]);

  const close = openIncomingLinks();
  useShut.setState({ isLocked: true });
  const link = redirectSystemPath({ path: 'ambrel://cycle', initial: false });
  await expectOpened(['/(app)/(tabs)/activity']); // the other waits for the app lock
  useShut.setState({ isLocked: false });
  expect(await link).toBeNull();
  close();
  openIncomingLinks()(); // the first link doesn't open again
  await expectOpened(['/(app)/(tabs)/activity', CALENDAR]);

  const telegram = 'ambrel://auth/telegram?id=1&hash=2'; // the address of a screen
  expect(await redirectSystemPath({ path: telegram, initial: false })).toBe(telegram);
});
