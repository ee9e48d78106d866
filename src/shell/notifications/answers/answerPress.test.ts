import * as Notifications from 'expo-notifications';

import { apiClient, type AuthResult } from '@ambrel/api-client';
import { medicationDay } from '@ambrel/domain';
import { plainStore } from '@/platform/plainStore';
import type { NotificationPress } from '@/platform/pushNotificationData';
import { secureStore } from '@/platform/secureStore';
import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { type handleOnce } from '../handleOnce';
import { DEMO_PASSWORD } from '../../../../service/seeds/demoAccounts';
import { answerPress, answerPressOfTask } from './answerPress';

const service = startLocalService();
beforeEach(() => signIn('tracking@example.com'));
afterEach(() => jest.restoreAllMocks());

let count = 0;
const aPress = (press: Partial<NotificationPress>): NotificationPress => ({
  notificationId: `notification ${(count += 1)}`,
  shownAt: 0,
  action: null,
  category: null,
  title: null,
  body: null,
  data: {},
  ...press,
});

const sent = () =>
  service.test.requests
    .filter(({ method, path }) => method === 'POST' && !path.startsWith('/auth/'))
    .map(({ path, body }) => [path, body]);

const quickLog = (action: string, value: string) => [['/daily-logs/quick-log', { action, value }]];
const intake = (id: string, date: string) => [
  [`/medications/${id}/intakes`, { date, status: 'TAKEN', takenAt: expect.any(String) }],
];
const STREAKS = { type: 'STREAK_MILESTONE' };

it.each<[category: string | null, action: string | null, data: object, requests: unknown[]]>([
  ['period_check', 'YES', {}, quickLog('period_started', 'YES')],
  ['ttc_sex_check', 'NO', {}, quickLog('sex', 'NO')],
  ['pill_reminder', 'TAKEN', { medicationId: 'iron' }, quickLog('pill_taken', 'TAKEN')],
  [
    'medication_reminder',
    'TAKEN',
    { medicationId: 'iron', medicationDate: '2026-03-01' },
    intake('iron', '2026-03-01'),
  ],
  ['medication_reminder', 'TAKEN', { medicationId: 'iron' }, intake('iron', medicationDay())],
  // from outside: it stays one segment of the path
  ['medication_reminder', 'TAKEN', { medicationId: '../partners' }, intake('..%2Fpartners', medicationDay())],
  ['medication_reminder', 'TAKEN', { medicationId: 7 }, []],
  ['medication_reminder', 'GOOD', { medicationId: 'iron' }, []],
  [
    'engagement_check',
    'KEEP',
    { notificationType: 'STREAK_MILESTONE' },
    [['/notifications/engagement/keep', STREAKS]],
  ],
  [
    'engagement_check',
    'TURN_OFF',
    { notificationType: 'STREAK_MILESTONE' },
    [
      ['/notifications/mute-push-type', STREAKS],
      ['/notifications/engagement/keep', STREAKS],
    ],
  ],
  ['engagement_check', 'TURN_OFF', {}, []],
  ['mood_check', 'SNOOZE', {}, []],
  ['constructor', 'YES', {}, []],
  ['mood_check', null, {}, []], // a tap on the notification itself
  [null, 'YES', {}, []],
])('%s, %s with %j', async (category, action, data, requests) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {}); // the service knows no such medication
  await answerPress(aPress({ category, action, data }));
  expect(sent()).toEqual(requests);
});

it('does not ask the service to keep what it could not turn off', async () => {
  const complain = jest.spyOn(console, 'warn').mockImplementation(() => {});
  service.test.fail({ method: 'POST', path: '/notifications/mute-push-type', status: 500 });
  const data = { notificationType: 'STREAK_MILESTONE' };
  await answerPress(aPress({ category: 'engagement_check', action: 'TURN_OFF', data }));

  expect(sent()).toHaveLength(1);
  expect(complain).toHaveBeenCalledWith('[QuickLog] Failed to handle engagement action:', expect.any(String));
});

it('logs a press once that reaches both the app and the task, and once more only after a failure', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const takeBack = jest.spyOn(Notifications, 'dismissNotificationAsync');
  const press = aPress({ category: 'pill_reminder', action: 'TAKEN' });

  service.test.fail({ method: 'POST', path: '/daily-logs/quick-log', status: 503, times: 1 });
  await Promise.all([answerPress(press), answerPress({ ...press })]);
  expect(sent()).toHaveLength(1);
  expect(takeBack).not.toHaveBeenCalled(); // she sees that it is still open

  await answerPress(press);
  await answerPress(press);
  expect(sent()).toHaveLength(2);
  expect(takeBack).toHaveBeenCalledWith(press.notificationId);

  await answerPress({ ...press, shownAt: 1 }); // tomorrow's reminder takes the place of today's
  expect(sent()).toHaveLength(3);
});

it('logs while the app is closed, in the session that the phone remembers', async () => {
  const credentials = { email: 'tracking@example.com', password: DEMO_PASSWORD };
  const { data } = await apiClient.post<AuthResult>('/auth/login', credentials);
  jest.spyOn(secureStore, 'get').mockResolvedValue(data.tokens.refreshToken);
  useAuthStore.getState().clearAuth();

  // as the phone hands it over: the data is still one text
  const content = { categoryIdentifier: 'medication_reminder', dataString: '{"medicationId":"iron"}' };
  const notification = { date: 1, request: { identifier: 'while closed', content } };
  jest.spyOn(console, 'warn').mockImplementation(() => {}); // the service knows no such medication
  await answerPressOfTask({ notification: null, data: {} }); // a push
  await answerPressOfTask({ actionIdentifier: 'TAKEN', notification });

  expect(sent()).toEqual(intake('iron', medicationDay()));
  expect(service.test.requests.at(-1)?.status).toBe(404); // and not 401
});

it('knows a press again after a restart', async () => {
  const press = aPress({ category: 'mood_check', action: 'GOOD' });
  await answerPress(press);

  const again = jest.fn();
  await restarted().handleOnce(press, again);
  expect(again).not.toHaveBeenCalled();
});

/** The code as it is loaded anew, on the same phone. */
function restarted(): { handleOnce: typeof handleOnce } {
  let modules;
  jest.isolateModules(() => {
    jest.doMock('@/platform/plainStore', () => ({ plainStore }));
    modules = jest.requireActual('../handleOnce');
  });
  return modules!;
}

it('reminds her again in half an hour, with the same texts, buttons and data', async () => {
  const schedule = jest.spyOn(Notifications, 'scheduleNotificationAsync');
  const data = { medicationId: 'iron' };
  await answerPress(aPress({ category: 'medication_reminder', action: 'SNOOZE', title: 'Iron', data }));

  expect(schedule).toHaveBeenCalledWith({
    content: {
      title: 'Iron',
      body: 'Time to take your medication',
      categoryIdentifier: 'medication_reminder',
      data,
    },
    trigger: expect.objectContaining({ seconds: 1800 }),
  });
  expect(sent()).toEqual([]);
});
