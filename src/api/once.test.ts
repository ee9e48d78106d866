import {
  abandonRequests,
  apiClient,
  ApiProvider,
  useAcceptAiConsent,
  useAcceptInvite,
  useCompleteOnboarding,
  useConfirmPartner,
  useCreateContraceptionMethod,
  useCreateMedication,
  useCreatePregnancy,
  useCreateTestResult,
  useCreateVirtualPartner,
  useEndPregnancy,
  useLogEmergencyContraception,
  useResetCycleData,
  useSubmitMoodCheck,
  type ContraceptionMethod,
  type DailyLog,
  type InviteCode,
  type Medication,
  type MoodCheck,
  type PartnerList,
} from '@ambrel/api-client';
import {
  addToDay,
  ContraceptionMethodType,
  formatDate,
  Gender,
  MedicationCategory,
  MedicationSubcategory,
  PregnancyOutcome,
  ScheduleType,
  TestPhotoType,
  Weekday,
} from '@ambrel/domain';
import { act, renderHook } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { createOnce } from './once';

const service = startLocalService();
const today = formatDate(new Date());

const iron = {
  name: 'Iron ',
  category: MedicationCategory.SUPPLEMENT,
  subcategory: MedicationSubcategory.IRON,
  schedule: { type: ScheduleType.DAILY } as const,
  startDate: today,
};
const coil = { type: ContraceptionMethodType.IUD_COPPER, startDate: today, expiryDate: '2031-01-01' };
const ovulationTest = { date: today, testType: TestPhotoType.OVULATION, lineIntensity: 70, notes: null };

const answer = async <Answer>(path: string) => (await apiClient.get<Answer>(path)).data;
const readTests = async () => (await answer<DailyLog | null>(`/daily-logs/${today}`))?.testPhotos ?? [];
const sent = () => service.test.requests.filter(({ method }) => method === 'POST');

/** One creation, sent by its hook. */
const by = <Variables>(
  useHook: () => { mutateAsync: (variables: Variables) => Promise<unknown> },
  variables: Variables,
) => {
  const { result } = renderHook(useHook, { wrapper: ApiProvider });
  return async () => await act(() => result.current.mutateAsync(variables));
};

async function acceptInvite() {
  await signIn('tracking@example.com');
  const { code } = await answer<InviteCode>('/partners/invite-code');
  await signIn('fresh@example.com');
  return by(useAcceptInvite, code);
}

async function confirmWhoAsks() {
  const { partners = [] } = await answer<PartnerList>('/partners');
  return by(useConfirmPartner, partners.find(({ canConfirm }) => canConfirm)!.id);
}

type Create = () => Promise<unknown>;

const CREATIONS: [what: string, prepare: () => Create | Promise<Create>, read: () => Promise<unknown[]>][] = [
  ['medication', () => by(useCreateMedication, iron), () => answer<Medication[]>('/medications')],
  [
    'contraceptive method',
    () => by(useCreateContraceptionMethod, coil),
    () => answer<ContraceptionMethod[]>('/contraception/methods'),
  ],
  ['test', () => by(useCreateTestResult, ovulationTest), readTests],
  [
    'partner without an account',
    () => by(useCreateVirtualPartner, 'Alex '),
    async () => (await answer<PartnerList>('/partners')).virtualPartners!,
  ],
  ['link', acceptInvite, async () => (await answer<PartnerList>('/partners')).partners!],
  [
    'mood check',
    () => by(useSubmitMoodCheck, { answers: Array(10).fill(1) }),
    () => answer<MoodCheck[]>('/postpartum/mood-checks'),
  ],
];

it.each(CREATIONS)('creates one %s, though the answer got lost', async (_what, prepare, read) => {
  await signIn('fresh@example.com');
  const create = await prepare();
  service.test.requests = [];

  service.test.fail({ method: 'GET', path: '*', drop: true });
  service.test.fail({ method: 'POST', path: '*', loseAnswer: true });
  await create();
  expect(await read()).toHaveLength(1);

  await create(); // on purpose
  expect(sent()).toHaveLength(2);
});

const inDays = (days: number) => addToDay(today, days);

it.each([
  ['a pregnancy that has begun', 'trying', () => by(useCreatePregnancy, { dueDate: inDays(200) })],
  ['a pregnancy that has ended', 'pregnant', () => by(useEndPregnancy, { outcome: PregnancyOutcome.LOSS })],
  ['her emergency pill', 'fresh', () => by(useLogEmergencyContraception, undefined)],
  ['her first steps', 'new', () => by(useCompleteOnboarding, { gender: Gender.FEMALE })],
  ['that the assistant may read her records', 'new', () => by(useAcceptAiConsent, undefined)],
  ['that her records are deleted', 'tracking', () => by(useResetCycleData, undefined)],
  ['a link that she has confirmed', 'longtime', confirmWhoAsks],
])('takes %s for done when the answer got lost, and not when it failed', async (_what, story, prepare) => {
  await signIn(`${story}@example.com`);
  const send = await prepare();
  for (const method of ['POST', 'PUT', 'DELETE'])
    service.test.fail({ method, path: '*', status: 503, times: 2 });
  await expect(send()).rejects.toThrow();

  service.test.faults = [];
  for (const method of ['POST', 'PUT', 'DELETE']) service.test.fail({ method, path: '*', loseAnswer: true });
  await send();
});

it('finds at the next attempt what came to light too late for the first', async () => {
  await signIn('fresh@example.com');
  const create = by(useCreateMedication, iron);
  service.test.fail({ method: 'POST', path: '/medications', loseAnswer: true });
  service.test.fail({ method: 'GET', path: '/medications' }); // read before
  service.test.fail({ method: 'GET', path: '/medications*', drop: true, times: 9 });
  await expect(create()).rejects.toThrow();

  service.test.faults = [];
  await create();
  expect(await answer('/medications')).toHaveLength(1);
});

it('creates nothing of hers once the next person may be signed in', async () => {
  const send = jest.fn();
  const list = jest.fn().mockResolvedValue([]);
  list.mockImplementationOnce(async () => {
    abandonRequests();
    throw new Error('The session has ended.');
  });
  await expect(createOnce({ what: iron, send, list })).rejects.toThrow('The session has ended.');
  expect(send).not.toHaveBeenCalled();
});

it('keeps two equal tests apart that she saves together', async () => {
  await signIn('fresh@example.com');
  service.test.fail({ method: 'POST', path: '*', loseAnswer: true });
  const { result } = renderHook(useCreateTestResult, { wrapper: ApiProvider });
  const saved = await act(() => Promise.all([1, 2].map(() => result.current.mutateAsync(ovulationTest))));
  expect(saved).toEqual(await readTests());
});

const taken = {
  name: 'Iron ',
  days: [Weekday.MON, Weekday.WED],
  startDate: '2026-03-01',
  takenAt: '2026-03-01T08:00:00.000Z',
  notes: ' ',
};

it.each([
  ['trimmed and sorted', { name: 'Iron', days: [Weekday.WED, Weekday.MON] }, true],
  ['at the same time', { takenAt: '2026-03-01T09:00:00+01:00' }, true],
  ['at another time', { takenAt: '2026-03-01T09:00:00Z' }, false],
  ['with less, and with more', { startDate: undefined, isActive: true }, true],
  ['another name', { name: 'Iron plus' }, false],
  ['other days', { days: [Weekday.MON] }, false],
  ['notes that she has not written', { notes: 'With food' }, false],
])('knows its entry in the list again: %s', async (_how, difference, isIt) => {
  const entry = { id: 'new', ...taken, notes: null, ...difference };
  const list = jest.fn().mockResolvedValue([entry]).mockResolvedValueOnce([]);
  const creation = createOnce({ what: taken, send: () => Promise.reject(new Error('No answer')), list });
  await (isIt ? expect(creation).resolves.toBe(entry) : expect(creation).rejects.toThrow('No answer'));
});
