/*
 * Sends readings to a local service as a phone would, and checks through the API what becomes of
 * them in the diary, cycles, quests and calendar. The tests cover what her own entries hold back,
 * what happens to repeated readings, and how deleted records and kinds that are off are kept out.
 */
import { apiClient, type CalendarDay, type Cycle } from '@ambrel/api-client';
import { addToDay } from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';
import { lastDayOfStories } from '../seeds/storyDays';

const service = startLocalService();

const daysAgo = (days: number) => addToDay(lastDayOfStories(service), -days);
/**
 * The time of day is fixed, so two readings of the same kind and date share a key and count as the
 * same one.
 */
const reading = (type: string, date: string, value: number, unit = 'unit') => ({
  type,
  date,
  value,
  unit,
  timestamp: `${date}T09:00:00.000Z`,
});
const upload = (samples: object[]) =>
  apiClient.post('/health-sync/sync', { platform: 'HEALTH_CONNECT', samples });
const get = async <Answer>(url: string, params?: object) =>
  (await apiClient.get<Answer>(url, { params })).data;

it('makes cycles of the periods in her phone, and leaves what she wrote down herself', async () => {
  await signIn('fresh@example.com');
  await apiClient.put(`/daily-logs/${daysAgo(30)}`, { temperature: 36.9 });
  // Two runs of days, 31 to 29 and 3 to 2 days ago, which should give two cycles. The value 2
  // stands for a medium flow.
  const flow = [31, 30, 29, 3, 2].map((days) => reading('MENSTRUAL_FLOW', daysAgo(days), 2));
  // The first temperature meets the 36.9 that she entered and must give way; the second falls on a
  // day without one.
  await upload([...flow, reading('BBT', daysAgo(30), 36.2), reading('BBT', daysAgo(29), 36.3)]);

  const cycles = await get<Cycle[]>('/cycles');
  expect(cycles.map(({ startDate }) => startDate)).toEqual([daysAgo(31), daysAgo(3)]);
  expect(await get(`/daily-logs/${daysAgo(30)}`)).toMatchObject({
    temperature: 36.9,
    bleedingIntensity: 'MEDIUM',
  });
  expect(await get(`/daily-logs/${daysAgo(29)}`)).toMatchObject({ temperature: 36.3 });
});

it('counts a reading once, however often it comes, and none of a kind that is off', async () => {
  await signIn('fresh@example.com');
  const steps = reading('STEPS', daysAgo(0), 4000, 'count');
  await upload([steps]);
  // The same steps come a second time: the quest must show 4000, not 8000.
  await upload([steps, reading('WRIST_TEMPERATURE', daysAgo(1), 0.3)]);
  const quests = await get<{ type: string; current: number }[]>('/gamification/quests');
  expect(quests.find(({ type }) => type === 'STEPS')).toMatchObject({ current: 4000 });

  const off = { preferences: [{ sampleType: 'WRIST_TEMPERATURE', direction: 'OFF' }] };
  await apiClient.put('/health-sync/directions', off);
  // Sent after the kind was switched off, so it must not arrive, while the 0.3 from before stays.
  await upload([reading('WRIST_TEMPERATURE', daysAgo(2), 0.5)]);
  const days = await get<CalendarDay[]>('/calendar', { startDate: daysAgo(2), endDate: daysAgo(1) });
  expect(days.map(({ log }) => log?.wristTempDeviation)).toEqual([undefined, 0.3]);
  // Steps and wrist temperature: switching a kind off doesn't take its sync state away.
  expect(await get<object[]>('/health-sync/sync-state')).toHaveLength(2);
});

it('brings back nothing that she has taken out of her diary or deleted', async () => {
  await signIn('fresh@example.com');
  const flow = [2, 1].map((days) => reading('MENSTRUAL_FLOW', daysAgo(days), 2));
  await upload(flow);
  await apiClient.delete(`/daily-logs/${daysAgo(2)}`);
  // The very same readings again: the day that she deleted must stay empty, and the one beside it
  // must keep its flow.
  await upload(flow);
  expect(await get(`/daily-logs/${daysAgo(2)}`)).toBeNull();
  expect(await get(`/daily-logs/${daysAgo(1)}`)).toMatchObject({ bleedingIntensity: 'MEDIUM' });

  // From here on, readings taken up to this moment are refused, although the phone still sends
  // them.
  await apiClient.delete('/users/me/cycle-data');
  await upload(flow);
  expect(await get('/daily-logs')).toEqual([]);

  // A minute ahead of the clock, so that it surely lies after the deletion; the date is still
  // today's, as a later one would be left out of the diary.
  const later = new Date(Date.now() + 60_000).toISOString();
  await upload([{ ...reading('MENSTRUAL_FLOW', daysAgo(0), 2), timestamp: later }]);
  expect(await get('/daily-logs')).toHaveLength(1);
});

it('takes in no kind whose closest one is off', async () => {
  await signIn('fresh@example.com');
  // Neither of these is uploaded below. Wrist temperature and heart rate have no setting of their
  // own here and must follow these two, so not even a sync state comes about.
  const off = ['BBT', 'RESTING_HEART_RATE'].map((sampleType) => ({ sampleType, direction: 'OFF' }));
  await apiClient.put('/health-sync/directions', { preferences: off });
  await upload(['WRIST_TEMPERATURE', 'HEART_RATE'].map((type) => reading(type, daysAgo(1), 1)));
  expect(await get('/health-sync/sync-state')).toEqual([]);
});
