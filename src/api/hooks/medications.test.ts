import {
  ApiProvider,
  apiClient,
  useActiveMedications,
  useBackfillIntakes,
  useCreateMedication,
  useDeactivateMedication,
  useLogIntake,
  useMedicationAdherence,
  useMedicationIntakes,
  useMedications,
  useUpdateIntake,
  useUpdateMedication,
} from '@ambrel/api-client';
import {
  addToDay,
  formatDate,
  IntakeStatus,
  MedicationCategory,
  MedicationSubcategory,
  ScheduleType,
} from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();
const today = formatDate(new Date());
const daysAgo = (days: number) => addToDay(today, -days);

const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;

async function idOf(name: string): Promise<string> {
  const list = render(useActiveMedications);
  await waitFor(() => expect(list.current.data).toBeTruthy());
  return list.current.data!.find((medication) => medication.name === name)!.id;
}

it('shows a dose taken now in the list of the day and in the adherence', async () => {
  await signIn('tracking@example.com');
  const id = await idOf('Iron');
  const iron = render(() => ({
    week: useMedicationIntakes(id, { from: daysAgo(6), to: today }),
    adherence: useMedicationAdherence(id),
    take: useLogIntake(),
  }));
  // missed yesterday and six days ago
  await waitFor(() =>
    expect(iron.current.adherence.data).toMatchObject({ currentStreak: 0, adherence7: 4 / 6 }),
  );
  await waitFor(() => expect(iron.current.week.data).toHaveLength(4));

  act(() => iron.current.take.mutate({ id, input: { date: daysAgo(1), status: IntakeStatus.LATE } }));
  await waitFor(() =>
    expect(iron.current.adherence.data).toMatchObject({ currentStreak: 5, adherence7: 5 / 6 }),
  );
  await waitFor(() => expect(iron.current.week.data).toHaveLength(5));

  const params = { startDate: daysAgo(6), endDate: today };
  expect((await apiClient.get(`/medications/${id}/intakes`, { params })).data).toEqual(
    iron.current.week.data,
  );
});

it('fills only the days without a record, and refuses a range without end', async () => {
  await signIn('tracking@example.com');
  const id = await idOf('Iron');
  const { current: backfill } = render(useBackfillIntakes);
  const fill = async (startDate: string) => {
    const input = { startDate, endDate: today, status: IntakeStatus.TAKEN };
    let answer: unknown;
    await act(async () => {
      answer = await backfill.mutateAsync({ id, input }).catch(({ response }) => response.status);
    });
    return answer;
  };

  expect(await fill(daysAgo(6))).toEqual({ count: 3 }); // the two missed days and today
  expect(await fill(daysAgo(6))).toEqual({ count: 0 });
  expect(await fill('2019-01-01')).toBe(400);
});

it('archives a medication and takes it up again', async () => {
  await signIn('tracking@example.com');
  const id = await idOf('Magnesium');
  const screen = render(() => ({
    all: useMedications(),
    active: useActiveMedications(),
    archive: useDeactivateMedication(),
    change: useUpdateMedication(),
  }));
  const names = () => screen.current.active.data?.map(({ name }) => name);

  act(() => screen.current.archive.mutate(id));
  await waitFor(() => expect(names()).toEqual(['Vitamin D', 'Iron']));
  expect(screen.current.all.data).toHaveLength(3);

  act(() => screen.current.change.mutate({ id, input: { isActive: true, endDate: null } }));
  await waitFor(() => expect(names()).toEqual(['Vitamin D', 'Iron', 'Magnesium']));
});

it('counts the next injection from the last one that she had', async () => {
  await signIn('fresh@example.com');
  const screen = render(() => ({
    active: useActiveMedications(),
    create: useCreateMedication(),
    take: useLogIntake(),
    correct: useUpdateIntake(),
  }));
  const startDate = () => screen.current.active.data?.[0]?.startDate;
  act(() =>
    screen.current.create.mutate({
      name: 'Injection',
      category: MedicationCategory.CONTRACEPTION,
      subcategory: MedicationSubcategory.INJECTION,
      schedule: { type: ScheduleType.RECURRING_INTERVAL, intervalDays: 84 },
      startDate: daysAgo(84),
    }),
  );
  await waitFor(() => expect(startDate()).toBe(daysAgo(84)));

  const { id } = screen.current.active.data![0]!;
  act(() => screen.current.take.mutate({ id, input: { date: today, status: IntakeStatus.TAKEN } }));
  await waitFor(() => expect(startDate()).toBe(today));

  const intake = screen.current.take.data!.id;
  act(() => screen.current.correct.mutate({ id: intake, input: { status: IntakeStatus.SKIPPED } }));
  await waitFor(() => expect(startDate()).toBe(daysAgo(84)));
});
