import { apiClient, type CalendarDay, type Cycle } from '@ambrel/api-client';
import { addToDay } from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';
import { lastDayOfStories } from '../seeds/storyDays';

const service = startLocalService();

const daysAgo = (days: number) => addToDay(lastDayOfStories(service), -days);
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
  const flow = [31, 30, 29, 3, 2].map((days) => reading('MENSTRUAL_FLOW', daysAgo(days), 2));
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
  await upload([steps, reading('WRIST_TEMPERATURE', daysAgo(1), 0.3)]);
  const quests = await get<{ type: string; current: number }[]>('/gamification/quests');
  expect(quests.find(({ type }) => type === 'STEPS')).toMatchObject({ current: 4000 });

  const off = { preferences: [{ sampleType: 'WRIST_TEMPERATURE', direction: 'OFF' }] };
  await apiClient.put('/health-sync/directions', off);
  await upload([reading('WRIST_TEMPERATURE', daysAgo(2), 0.5)]);
  const days = await get<CalendarDay[]>('/calendar', { startDate: daysAgo(2), endDate: daysAgo(1) });
  expect(days.map(({ log }) => log?.wristTempDeviation)).toEqual([undefined, 0.3]);
  expect(await get<object[]>('/health-sync/sync-state')).toHaveLength(2);
});
