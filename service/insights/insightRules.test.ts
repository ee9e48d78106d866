import { apiClient, type Insight } from '@ambrel/api-client';
import { addToDay, ContraceptionMethodType, formatDate, SymptomType } from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();
const today = formatDate(new Date());

const insight = async () => (await apiClient.get<Insight>('/ai/insights/latest')).data;
const log = (daysAgo: number, entries: object) =>
  apiClient.put(`/daily-logs/${addToDay(today, -daysAgo)}`, entries);
const startPeriod = (daysAgo: number) => log(daysAgo, { bleedingIntensity: 'MEDIUM', isPeriodStart: true });

beforeEach(() => signIn('fresh@example.com'));

it.each([
  [30, 'A few days are nothing unusual'],
  [60, 'See a doctor once three months have passed'],
])('advises her about a late period, %i days after the last one began', async (daysAgo, advice) => {
  await startPeriod(daysAgo);
  expect(await insight()).toMatchObject({
    triggerType: 'APPROACHING_PERIOD',
    content: expect.stringContaining(advice),
  });
});

it('announces no fertile days to someone whose method prevents ovulation', async () => {
  await startPeriod(13);
  await log(0, { stressLevel: 2 });
  expect((await insight()).content).toContain('fertile');
  await apiClient.post('/contraception/methods', { type: ContraceptionMethodType.IMPLANT, startDate: today });
  expect((await insight()).content).not.toContain('fertile');
});

it('counts no days to someone whose method may keep her period away', async () => {
  await startPeriod(60);
  await apiClient.post('/contraception/methods', { type: ContraceptionMethodType.IMPLANT, startDate: today });
  expect(await insight()).toBeNull();
});

it('lets no name of a partner lead anywhere', async () => {
  await signIn('tracking@example.com');
  await apiClient.patch('/users/profile', { displayName: '[Open](https://trap.example)' });
  await signIn('partner@example.com');
  expect((await insight()).content).toContain('\\[Open\\]\\(https');
});

it('looks for no cause of what is pleasant', async () => {
  for (const daysAgo of [1, 2, 3])
    await log(daysAgo, { symptoms: [{ type: SymptomType.SKIN_GLOW, severity: 3 }] });
  expect(await insight()).toHaveProperty('triggerType', 'DAILY_MORNING');
});
