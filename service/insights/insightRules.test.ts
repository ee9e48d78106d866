/*
 * Checks the insight rules through the API of a local service. A test signs in, writes logs on
 * days counted back from today, and looks at the one insight that comes out, so the order of the
 * rules is tested along with their texts. A fresh account is signed in before each test, and tests
 * that need another history sign in again.
 */
import { apiClient, type Insight } from '@ambrel/api-client';
import {
  addToDay,
  ContraceptionMethodType,
  FetalMovement,
  formatDate,
  PregnancyOutcome,
  SymptomType,
  UserGoal,
} from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();
const today = formatDate(new Date());

const insight = async () => (await apiClient.get<Insight>('/ai/insights/latest')).data;
/**
 * Counts from the day on which the tests were loaded, not from the service's clock. After
 * `setDay(14)` the current day is therefore `log(-14, ...)`, since minus -14 adds 14 days.
 */
const log = (daysAgo: number, entries: object) =>
  apiClient.put(`/daily-logs/${addToDay(today, -daysAgo)}`, entries);
const startPeriod = (daysAgo: number) => log(daysAgo, { bleedingIntensity: 'MEDIUM', isPeriodStart: true });

const NAUSEA = [{ type: SymptomType.NAUSEA, severity: 5 }];

beforeEach(() => signIn('fresh@example.com'));

// One row on each side of `A_LITTLE_LATE_DAYS`: a delay of up to 7 days gives the first text, a
// longer one the second.
it.each([
  [30, 'A few days are nothing unusual'],
  [60, 'See a doctor once three months have passed'],
])('advises her about a late period, %i days after the last one began', async (daysAgo, advice) => {
  await startPeriod(daysAgo);
  expect((await insight()).content).toContain(advice);
});

it('announces no fertile days to someone whose method prevents ovulation', async () => {
  await startPeriod(13);
  // Gives the morning insight a recent log to speak of. Without it nothing would be left to say
  // once the implant is entered, and reading `content` of null would fail.
  await log(0, { stressLevel: 2 });
  expect((await insight()).content).toContain('fertile');
  await apiClient.post('/contraception/methods', { type: ContraceptionMethodType.IMPLANT, startDate: today });
  expect((await insight()).content).not.toContain('fertile');
});

it('counts no days to someone whose method may keep her period away, but tells who missed a pill to take a test', async () => {
  await startPeriod(60);
  await apiClient.post('/contraception/methods', { type: ContraceptionMethodType.IMPLANT, startDate: today });
  // The only log is 60 days old, too old for the morning insight, so no other rule covers up the
  // silence about the period.
  expect(await insight()).toBeNull();

  // Lies after the start of the running cycle 60 days ago, so the missed pill counts as a reason
  // for doubt.
  await log(40, { contraceptionIntake: { taken: false } });
  expect((await insight()).content).toContain('take a test');
});

it('lets no name of a partner lead anywhere', async () => {
  await signIn('tracking@example.com');
  await apiClient.patch('/users/profile', { displayName: '[Open](https://trap.example)' });
  await signIn('partner@example.com');
  expect((await insight()).content).toContain('\\[Open\\]\\(https');
});

it('looks for no cause of what is pleasant', async () => {
  // Three days would be enough for a symptom pattern. Only the kind of symptom keeps that rule
  // quiet.
  for (const daysAgo of [1, 2, 3])
    await log(daysAgo, { symptoms: [{ type: SymptomType.SKIN_GLOW, severity: 3 }] });
  expect(await insight()).toHaveProperty('triggerType', 'DAILY_MORNING');
});

it.each([
  ['a high blood pressure', 'pregnant', { bloodPressureSys: 172, bloodPressureDia: 115 }, 'high'],
  ['no movement', 'pregnant', { fetalMovement: FetalMovement.NONE }, 'ward'],
  ['a fever', 'postpartum', { temperature: 39 }, 'fever'],
])('answers %s with advice, whatever else she logs', async (_sign, who, entries, advice) => {
  await signIn(`${who}@example.com`);
  // The light bleeding is looked at as a sign of its own, and the advice on the other sign has to
  // appear all the same.
  await log(0, { ...entries, bleedingIntensity: 'LIGHT' });
  expect((await insight()).content).toContain(advice);
});

it.each([
  ['a loss', () => apiClient.post('/pregnancy/end', { outcome: PregnancyOutcome.LOSS })],
  ['leaving it for another goal', () => apiClient.patch('/users/me/goal', { goal: UserGoal.TRACKING })],
])('is silent for two weeks after %s, and then speaks of no period that is late', async (_end, end) => {
  await signIn('pregnant@example.com');
  for (const daysAgo of [0, 1, 2]) await log(daysAgo, { nausea: null, symptoms: NAUSEA });
  await end();
  expect(await insight()).toBeNull();

  const inDays = async (days: number) => {
    service.test.setDay(days);
    await signIn('pregnant@example.com');
  };
  // The first day after the silence, which holds while fewer than 14 days have passed since the
  // end.
  await inDays(14);
  await log(-14, { symptoms: NAUSEA });
  expect(await insight()).toMatchObject({ triggerType: 'DAILY_MORNING' });
  expect((await apiClient.get('/predictions/current')).data).toBeNull();

  await inDays(21);
  const { data } = await log(-21, { bleedingIntensity: 'MEDIUM' });
  expect(data).toHaveProperty('bleedingClassificationPrompt');

  await inDays(83); // a fever still can't wait, neither here nor in the talk
  const talk = await apiClient.post('/ai/smart-log/message/sync', { content: 'My temperature is 39' });
  for (const text of [talk.data.text, (await insight()).content]) expect(text).toContain('seen the same day');
  // The fever was noted only the day before, still within the two days that `dangerSign` looks at.
  // That it goes unmentioned shows that the recovery is over.
  await inDays(84);
  expect((await insight()).content).not.toContain('fever');
});
