import { waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';

import {
  apiClient,
  type AuthResult,
  type DailyLog,
  type Medication,
  type MedicationIntake,
  type MedicationSchedule,
} from '@ambrel/api-client';
import { addDays, addToDay, dateOfDay, dayOfIntake, formatDate, ScheduleType, t } from '@ambrel/domain';
import { plainStore } from '@/platform/plainStore';
import type { NotificationPress } from '@/platform/pushNotificationData';
import { secureStore } from '@/platform/secureStore';
import { leave, useAuthStore } from '@/session';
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
  shownAt: Date.now(),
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

const TODAY = formatDate(new Date());
const quickLog = (action: string, value: string) => [
  ['/daily-logs/quick-log', { action, value, date: TODAY }],
];
const STREAKS = { type: 'STREAK_MILESTONE' };

it.each<[category: string | null, action: string | null, data: object, requests: unknown[]]>([
  ['period_check', 'YES', {}, quickLog('period_started', 'YES')],
  ['ttc_sex_check', 'NO', {}, quickLog('sex', 'NO')],
  ['pill_reminder', 'TAKEN', { medicationId: 'iron' }, quickLog('pill_taken', 'TAKEN')],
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
  await answerPress(aPress({ category, action, data }));
  expect(sent()).toEqual(requests);
});

const read = async <Answer>(path: string) => (await apiClient.get<Answer>(path)).data;
const pillOf = async (day: string) =>
  (await read<DailyLog | null>(`/daily-logs/${day}`))?.contraceptionIntake;

async function aMedication(schedule: MedicationSchedule = { type: ScheduleType.DAILY }) {
  const iron = { name: 'Iron', category: 'SUPPLEMENT', subcategory: 'IRON', schedule };
  const { id } = (await apiClient.post<Medication>('/medications', iron)).data;
  const url = `/medications/${id}/intakes?from=2020-01-01&to=2099-01-01`;
  const takenOn = async () => (await read<MedicationIntake[]>(url)).map((intake) => dayOfIntake(intake));
  return { data: { medicationId: id }, takenOn };
}

describe('a quarter past midnight', () => {
  const YESTERDAY = addToDay(TODAY, -1);
  const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000;
  beforeEach(async () => {
    jest.useFakeTimers({ now: dateOfDay(TODAY).getTime() + 15 * 60_000, advanceTimers: true });
    await signIn('fresh@example.com');
  });
  afterEach(() => jest.useRealTimers());

  it.each([
    ['of last night', 120, {}, YESTERDAY],
    ['of last night that came again', 5, { day: YESTERDAY }, YESTERDAY],
    ['of today', 5, {}, TODAY],
    ['of a day that is still to come where she has flown to', 5, { day: addToDay(TODAY, 1) }, TODAY],
    [
      'whose day the service names, and which is still to come',
      5,
      { medicationDate: addToDay(TODAY, 1) },
      TODAY,
    ],
  ])('a reminder %s ticks off the right day', async (_which, minutes, data, day) => {
    const iron = await aMedication();
    const taken = { action: 'TAKEN', shownAt: minutesAgo(minutes) };
    await answerPress(aPress({ ...taken, category: 'pill_reminder', data }));
    await answerPress(aPress({ ...taken, category: 'medication_reminder', data: { ...data, ...iron.data } }));

    expect(await pillOf(day)).toMatchObject({ taken: true });
    expect(await iron.takenOn()).toEqual([day]);
  });

  it.each([
    ['after a day without one', { noBleedingConfirmed: true }, TODAY],
    ['and has logged its first day herself', { bleedingIntensity: 'LIGHT', isPeriodStart: true }, YESTERDAY],
  ])('she says that her period has started, %s', async (_when, yesterday, start) => {
    await apiClient.put(`/daily-logs/${YESTERDAY}`, yesterday);
    const asked = { shownAt: minutesAgo(120), data: { day: YESTERDAY } };
    await answerPress(aPress({ ...asked, category: 'period_check', action: 'YES' }));

    expect(await read(`/daily-logs/${YESTERDAY}`)).toMatchObject(yesterday);
    expect(await read(`/daily-logs/${TODAY}`)).toMatchObject({ bleedingIntensity: 'MEDIUM' });
    expect(await read('/cycles')).toMatchObject([{ startDate: start }]);
  });

  it('an answer of last night is sent with its day', async () => {
    jest.setSystemTime(minutesAgo(20));
    const answered = answerPress(aPress({ category: 'mood_check', action: 'GOOD' }));
    jest.setSystemTime(dateOfDay(TODAY));
    await answered;
    expect(sent()).toMatchObject([['/daily-logs/quick-log', { date: YESTERDAY }]]);
  });

  it('a reminder that comes again brings its day along', async () => {
    const schedule = jest.spyOn(Notifications, 'scheduleNotificationAsync');
    await answerPress(aPress({ category: 'pill_reminder', action: 'SNOOZE', shownAt: minutesAgo(20) }));
    expect(schedule.mock.calls[0]![0].content.data).toEqual({ day: YESTERDAY });
  });
});

it('keeps the name of a medication, which comes from outside, in its own segment of the path', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {}); // the service knows no such medication
  const data = { medicationId: '../partners' };
  await answerPress(aPress({ category: 'medication_reminder', action: 'TAKEN', data }));
  const paths = service.test.requests.map(({ path }) => path);
  expect(paths).toContain('/medications/..%2Fpartners');
  expect(paths).not.toContain('/partners');
});

it('writes nothing once more that her day tells already', async () => {
  await apiClient.post('/daily-logs/quick-log', { action: 'pill_taken', value: 'TAKEN' });
  await apiClient.post('/daily-logs/quick-log', { action: 'sex', value: 'YES' });
  const before = await read(`/daily-logs/${TODAY}`);
  await answerPress(aPress({ category: 'pill_reminder', action: 'TAKEN' }));
  await answerPress(aPress({ category: 'ttc_sex_check', action: 'YES' }));
  expect(await read(`/daily-logs/${TODAY}`)).toEqual(before); // the pill with its time

  const twice = await aMedication({ type: ScheduleType.X_PER_DAY, count: 2 });
  const reminder = { category: 'medication_reminder', action: 'TAKEN', data: twice.data };
  service.test.fail({ method: 'POST', path: '*/intakes', loseAnswer: true });
  for (let press = 0; press < 3; press++) await answerPress(aPress(reminder));
  expect(await twice.takenOn()).toEqual([TODAY, TODAY]);
});

it('is waited for when she logs out, and what went wrong is not told under the name of her reminder', async () => {
  const said = jest.spyOn(Notifications, 'scheduleNotificationAsync');
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const answer = service.test.hold({ method: 'POST', path: '/daily-logs/quick-log', status: 500 });
  const pressed = answerPress(aPress({ category: 'mood_check', action: 'GOOD', title: 'How are you?' }));
  await waitFor(() => expect(service.test.faults[0]?.times).toBe(0));
  const left = leave();
  answer();
  expect((await left).areChangesStored).toBe(false);
  await pressed;
  expect(said).not.toHaveBeenCalled();
});

it('says in the place of a reminder that her session has ended', async () => {
  const shown = new Map<string, unknown>([['pill', 'Take your pill']]);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.spyOn(Notifications, 'dismissAllNotificationsAsync').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 20));
    shown.clear();
  });
  jest
    .spyOn(Notifications, 'scheduleNotificationAsync')
    .mockImplementation(async ({ identifier, content }) => {
      shown.set(identifier!, content.body);
      return identifier!;
    });
  let token: string | null = 'ended elsewhere';
  jest.spyOn(secureStore, 'get').mockImplementation(async () => token);
  jest.spyOn(secureStore, 'remove').mockImplementation(async () => void (token = null));
  useAuthStore.getState().setAccessToken('run out');
  await answerPress(aPress({ notificationId: 'pill', category: 'pill_reminder', action: 'TAKEN' }));
  expect([...shown]).toEqual([['pill', t('en', 'error.sessionExpired')]]);
});

it('answers "few" kicks with whom to call, also out of reach, and never writes that all is well', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const show = jest.spyOn(Notifications, 'scheduleNotificationAsync');
  const few = aPress({ category: 'kick_check', action: 'FEW' });
  service.test.fail({ method: 'POST', path: '/daily-logs/quick-log', drop: true, times: 1 });
  await answerPress(few);
  expect(show.mock.calls[0]![0].content.body).toContain('call your care team right away');

  await answerPress(few);
  expect((await read<DailyLog | null>(`/daily-logs/${TODAY}`))?.fetalMovement ?? null).toBeNull();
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

  const yesterday = addDays(new Date(), -1).getTime(); // each day's reminder takes the place of the last
  await answerPress({ ...press, shownAt: yesterday });
  expect(sent()).toHaveLength(3);
});

it('logs while the app is closed, in the session that the phone remembers', async () => {
  const iron = await aMedication();
  const credentials = { email: 'tracking@example.com', password: DEMO_PASSWORD };
  const { data } = await apiClient.post<AuthResult>('/auth/login', credentials);
  jest.spyOn(secureStore, 'get').mockResolvedValue(data.tokens.refreshToken);
  useAuthStore.getState().clearAuth();

  // as the phone hands it over: the data is still one text
  const content = { categoryIdentifier: 'medication_reminder', dataString: JSON.stringify(iron.data) };
  const notification = { date: Date.now(), request: { identifier: 'while closed', content } };
  await answerPressOfTask({ notification: null, data: {} }); // a push
  await answerPressOfTask({ actionIdentifier: 'TAKEN', notification });

  expect(await iron.takenOn()).toEqual([TODAY]);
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
      data: { ...data, day: TODAY },
    },
    trigger: expect.objectContaining({ seconds: 1800 }),
  });
  expect(sent()).toEqual([]);
});
