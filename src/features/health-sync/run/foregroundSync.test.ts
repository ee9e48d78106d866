import { apiClient, ApiProvider, useDailyLog, type HealthSyncPayload } from '@ambrel/api-client';
import { formatDate } from '@ambrel/domain';
import { renderHook, waitFor } from '@testing-library/react-native';

import { plainStore } from '@/platform/plainStore';
import { fillHealthStore } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { requestHealthPermissions } from '../healthData';
import { startSync } from './foregroundSync';

const service = startLocalService();
const HOUR = 60 * 60_000;

beforeEach(async () => {
  await plainStore.remove('health_last_sync_at');
  await signIn('fresh@example.com');
});
afterEach(() => jest.restoreAllMocks());

const ago = (ms: number) => new Date(Date.now() - ms).toISOString();
const steps = (count: number, startTime = ago(HOUR)) => ({ startTime, endTime: startTime, count });
const manySteps = (length: number) =>
  Array.from({ length }, (_, minute) => steps(10, ago(HOUR + minute * 60_000)));

const turnOff = (...types: string[]) =>
  apiClient.put('/health-sync/directions', {
    preferences: types.map((sampleType) => ({ sampleType, direction: 'OFF' })),
  });

/** What reached the service, upload by upload. */
const uploads = () =>
  service.test.requests
    .filter(({ path, status }) => path === '/health-sync/sync' && status === 200)
    .map(({ body }) => (body as HealthSyncPayload).samples);
const cursor = () => plainStore.get('health_last_sync_at');

const sync = ({ isForced = false } = {}) => startSync({ isForced });

it('brings in what she allows, each reading on its own day and with its own value', async () => {
  const evening = new Date();
  evening.setDate(evening.getDate() - 2);
  evening.setHours(23, 30, 0, 0);
  const morning = new Date(evening.getTime() + 7 * HOUR + 40 * 60_000);
  const beats = [60, 62, 67].map((beatsPerMinute) => ({ time: ago(HOUR), beatsPerMinute }));
  fillHealthStore({
    granted: ['SleepSession', 'HeartRate', 'Weight', 'SkinTemperature'],
    records: {
      SleepSession: [{ startTime: evening.toISOString(), endTime: morning.toISOString() }],
      HeartRate: [{ startTime: ago(HOUR), samples: beats }],
      Weight: [{ time: ago(HOUR) }], // an app that forgot the value
      SkinTemperature: [{ startTime: ago(HOUR), deltas: [{ delta: { inCelsius: -0.2 } }] }],
      Steps: [steps(4000)],
    },
  });
  await sync();

  expect(uploads()).toEqual([
    [
      expect.objectContaining({ type: 'WRIST_TEMPERATURE', value: -0.2 }),
      expect.objectContaining({ type: 'HEART_RATE', value: 63 }),
      expect.objectContaining({ type: 'SLEEP', value: 460, unit: 'minutes', date: formatDate(evening) }),
    ],
  ]);
  expect(Number(await cursor())).toBeGreaterThan(Date.now() - 10_000);
});

it('sends nothing that she switched off, and nothing at all before it knows', async () => {
  fillHealthStore({ granted: ['Steps', 'Weight'], records: { Steps: [steps(4000)], Weight: [] } });
  await turnOff('STEPS');

  service.test.fail({ method: 'GET', path: '/health-sync/directions', status: 500, times: 3 });
  await sync();
  expect(uploads()).toEqual([]);
  expect(await cursor()).toBeNull();

  await sync();
  expect(uploads()).toEqual([]);
  expect(await cursor()).not.toBeNull();
});

it('follows the pages of a long read, and begins anew after an upload that failed', async () => {
  fillHealthStore({ granted: ['Steps'], records: { Steps: manySteps(2500) } });
  service.test.fail({ method: 'POST', path: '/health-sync/sync' }); // the first one passes
  service.test.fail({ method: 'POST', path: '/health-sync/sync', drop: true });
  await sync();
  expect(uploads().map(({ length }) => length)).toEqual([900]);
  expect(await cursor()).toBeNull();

  service.test.reset();
  await sync();
  expect(uploads().map(({ length }) => length)).toEqual([900, 900, 700]);
  expect(await cursor()).not.toBeNull();
});

it('fetches her day anew once, however much it has sent', async () => {
  fillHealthStore({ granted: ['Steps'], records: { Steps: manySteps(2500) } });
  const today = formatDate(new Date());
  const { result } = renderHook(() => useDailyLog(today), { wrapper: ApiProvider });
  const reads = () => service.test.requests.filter(({ path }) => path === `/daily-logs/${today}`).length;
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  await sync();
  expect(uploads()).toHaveLength(3);
  await waitFor(() => expect(reads()).toBe(2));
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  expect(reads()).toBe(2);
});

it('sends the rest when a kind can not be read, and reads it all again next time', async () => {
  fillHealthStore({ granted: ['Steps', 'Weight'], records: { Steps: [steps(4000)] }, fails: ['Weight'] });
  await sync();
  expect(uploads()).toHaveLength(1);
  expect(await cursor()).toBeNull();
});

it('leaves a month to be read for the day on which she allows something', async () => {
  fillHealthStore({ granted: [], records: { Steps: [steps(4000)] } });
  await sync();
  expect(await cursor()).toBeNull();
});

it.each([
  [59, false, 0],
  [61, false, 1],
  [10, true, 1],
  [-60, false, 1], // the phone's clock was wrong
])('%i minutes after the last run, asked for by her: %s', async (minutes, isForced, runs) => {
  fillHealthStore({ granted: ['Steps'], records: { Steps: [steps(4000)] } });
  await plainStore.set('health_last_sync_at', String(Date.now() - minutes * 60_000));
  await sync({ isForced });
  expect(uploads()).toHaveLength(runs);
});

it('runs once for all who ask at a time, and for her when one of them is her', async () => {
  fillHealthStore({ granted: ['Steps'], records: { Steps: [steps(4000)] } });
  await plainStore.set('health_last_sync_at', String(Date.now()));
  await Promise.all([sync(), sync({ isForced: true }), sync()]);
  expect(uploads()).toHaveLength(1);
});

it('sends nothing of hers into the account of the next', async () => {
  fillHealthStore({ granted: ['Steps'], records: { Steps: manySteps(1000) } });
  const leaving = apiClient.interceptors.response.use(async (answer) => {
    if (answer.config.url === '/health-sync/sync') await signIn('tracking@example.com');
    return answer;
  });
  await sync();
  apiClient.interceptors.response.eject(leaving);
  expect(uploads()).toHaveLength(1);
  expect(await cursor()).toBeNull();
});

it('brings nothing into the account of the next person, unless she connects the phone, too', async () => {
  fillHealthStore({ granted: ['Steps'], records: { Steps: [steps(4000)] } });
  await sync();
  await signIn('period@example.com');
  await sync({ isForced: true });
  expect(uploads()).toHaveLength(1);

  await requestHealthPermissions();
  await sync({ isForced: true });
  expect(uploads()).toHaveLength(2);
});
