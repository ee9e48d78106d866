import { apiClient, type CalendarDay, type Cycle } from '@ambrel/api-client';
import {
  addToDay,
  CyclePhase,
  CycleStatus,
  Gender,
  MedicalCondition,
  PregnancyOutcome,
} from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';
import { lastDayOfStories } from '../seeds/storyDays';

const service = startLocalService();

const today = () => lastDayOfStories(service);
const calendar = async (startDate: string, endDate = startDate) =>
  (await apiClient.get<CalendarDay[]>('/calendar', { params: { startDate, endDate } })).data;

beforeEach(() => {
  apiClient.defaults.headers.common['X-Timezone'] = Intl.DateTimeFormat().resolvedOptions().timeZone;
});

it('leaves the fertile days of months past when she begins the pill', async () => {
  await signIn('tracking@example.com');
  const lastMonths = () => calendar(addToDay(today(), -90), addToDay(today(), -1));
  const before = await lastMonths();
  expect(before.filter(({ isOvulation }) => isOvulation)).toHaveLength(3);

  await apiClient.post('/contraception/methods', { type: 'COC', startDate: today() });
  expect(await lastMonths()).toEqual(before);
  const next = await calendar(today(), addToDay(today(), 30));
  expect(next.filter(({ isFertile, isOvulation }) => isFertile || isOvulation)).toEqual([]);
});

it('expects her period on the day it is due, and asks which it is when she bleeds', async () => {
  service.test.setDay(1);
  await signIn('perimenopause@example.com'); // was due tomorrow
  const [due] = await calendar(today());
  expect(due).toMatchObject({ phase: CyclePhase.MENSTRUAL, hasLog: false, dayOfCycle: 38 });

  const { data } = await apiClient.put(`/daily-logs/${today()}`, { bleedingIntensity: 'MEDIUM' });
  expect(data).toMatchObject({ bleedingClassificationPrompt: { kind: 'NEAR_PERIOD' } });
});

it.each([PregnancyOutcome.BIRTH, PregnancyOutcome.LOSS])(
  'expects no period on the day a pregnancy ends by %s',
  async (outcome) => {
    await signIn('pregnant@example.com');
    await apiClient.post('/pregnancy/end', { outcome });
    expect((await apiClient.get('/predictions/current')).data).toBeNull();
    expect((await apiClient.get('/cycles/current')).data).toMatchObject({ startDate: today() });
    expect((await calendar(today()))[0]).toMatchObject({ dayOfCycle: null, phase: null });
  },
);

it('counts no pregnancy as a long cycle', async () => {
  await signIn('longtime@example.com');
  const { data: cycles } = await apiClient.get<Cycle[]>('/cycles');
  const count = (status: CycleStatus) => cycles.filter((cycle) => cycle.status === status).length;
  expect([count(CycleStatus.COMPLETED), count(CycleStatus.PAUSED), count(CycleStatus.SKIPPED)]).toEqual([
    8, 1, 1,
  ]);
});

it.each([
  ['in perimenopause', 'perimenopause', []],
  ['of a woman with PCOS', 'tracking', [MedicalCondition.PCOS]],
])('believes a cycle that is twice as long as the others %s', async (_whose, account, medicalConditions) => {
  await signIn(`${account}@example.com`);
  await apiClient.post('/onboarding/complete', { gender: Gender.FEMALE, medicalConditions });
  const first = async () => (await apiClient.get<Cycle[]>('/cycles')).data[0]!;
  await apiClient.post('/cycles', { startDate: addToDay((await first()).startDate, -80) });
  expect(await first()).toMatchObject({ length: 80, status: CycleStatus.COMPLETED });
});
