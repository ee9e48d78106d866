/*
 * Runs the gamification hooks against a locally started service, inside the real provider, so each
 * test covers the whole way from a change over the service to the refreshed query. A test signs
 * in, renders the queries and changes it needs as one hook, and waits for the first data before it
 * changes anything. It then waits for the queries to show the effect. The last test makes the
 * service lose its answers and counts what was stored, past the hooks.
 */
import {
  apiClient,
  ApiProvider,
  quickLog,
  useAchievements,
  useActiveMedications,
  useChangeDay,
  useDailyLog,
  useGamificationProgress,
  useLeaderboard,
  useLogIntake,
  useLogQuest,
  useMyRank,
  useQuests,
  useQuickLog,
  useToggleLeaderboardOptIn,
  useUpsertDailyLog,
  type DailyLog,
} from '@ambrel/api-client';
import {
  addToDay,
  formatDate,
  IntakeStatus,
  QuestType,
  QuickLogAction,
  QuickLogValue,
  SexualActivityType,
} from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();
/**
 * Worked out once, when the module loads. `quickLog` works out its own day in the same way when no
 * date is given, so the two agree as long as midnight doesn't pass during the run.
 */
const today = formatDate(new Date());

/**
 * Hands back the live `result`, whose `current` changes with each render. The tests therefore read
 * `screen.current` anew in each expectation; a value taken out of it earlier would stay old.
 */
const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;

it('completes quests by what she logs and takes', async () => {
  await signIn('tracking@example.com');
  const screen = render(() => ({
    quests: useQuests(),
    medications: useActiveMedications(),
    drink: useLogQuest(),
    take: useLogIntake(),
  }));
  // Throws while the quests haven't loaded or none of them matches, so it belongs inside
  // `waitFor`, which tries it again until it passes.
  const quest = (wanted: object) =>
    expect(screen.current.quests.data).toContainEqual(expect.objectContaining(wanted));
  await waitFor(() => quest({ medicationName: 'Iron', completed: false, xpAwarded: 0 }));
  await waitFor(() => expect(screen.current.medications.data).toBeTruthy());

  await act(() => screen.current.drink.mutateAsync({ type: QuestType.DRINK_WATER, value: 8 }));
  await waitFor(() => quest({ type: QuestType.DRINK_WATER, completed: true }));

  const { id } = screen.current.medications.data!.find(({ name }) => name === 'Iron')!;
  const dose = { date: today, status: IntakeStatus.TAKEN };
  act(() => screen.current.take.mutate({ id, input: dose }));
  await waitFor(() => quest({ medicationName: 'Iron', completed: true }));

  // `mutate` rather than `mutateAsync`: the refusal is expected, and this way it lands in
  // `drink.error` instead of rejecting inside `act`.
  act(() => screen.current.drink.mutate({ type: QuestType.LOG_TODAY, value: 1 })); // only a log logs the day
  await waitFor(() => expect(screen.current.drink.error).toMatchObject({ response: { status: 409 } }));
});

it('counts a streak from her logs, and unlocks what it earns', async () => {
  await signIn('fresh@example.com');
  const screen = render(() => ({
    progress: useGamificationProgress(),
    achievements: useAchievements(),
    save: useUpsertDailyLog(),
  }));
  await waitFor(() => expect(screen.current.progress.data).toMatchObject({ streak: 0, bestStreak: 0 }));

  // Seven days with today as the last, saved one after the other from the oldest on. The streak of
  // 7 is also what brings the bonus of 0.05 and the one achievement below.
  for (const daysAgo of [6, 5, 4, 3, 2, 1, 0]) {
    const date = addToDay(today, -daysAgo);
    await act(() => screen.current.save.mutateAsync({ date, stressLevel: 2 }));
  }
  await waitFor(() => expect(screen.current.progress.data).toMatchObject({ streak: 7, streakBonus: 0.05 }));
  await waitFor(() => {
    // Locked achievements have a null `unlockedAt` and drop out. `toEqual` then demands that
    // nothing but the streak was unlocked.
    const unlocked = screen.current.achievements.data?.filter(({ unlockedAt }) => unlockedAt);
    expect(unlocked?.map(({ type }) => type)).toEqual(['streak_7']);
  });
});

it('ranks her only while she takes part', async () => {
  await signIn('fresh@example.com');
  const screen = render(() => ({
    board: useLeaderboard({ period: 'weekly' }),
    me: useMyRank(),
    toggle: useToggleLeaderboardOptIn(),
  }));
  await waitFor(() => expect(screen.current.board.data?.currentUserRank).toBeNull());
  // Counted while she is still out, which makes it the yardstick for both steps: joining puts her
  // behind all of them, so with 4 others she is fifth, and leaving brings the list back to 4.
  const others = screen.current.board.data!.entries.length;

  act(() => screen.current.toggle.mutate());
  await waitFor(() => expect(screen.current.me.data).toEqual({ optedIn: true }));
  await waitFor(() => expect(screen.current.board.data?.currentUserRank).toBe(others + 1));

  act(() => screen.current.toggle.mutate());
  await waitFor(() => expect(screen.current.board.data?.entries).toHaveLength(others));
});

// Each row holds the action, the value and the part of the day's log that must result.
// `toMatchObject` ignores the log's other fields, so a row names just what its answer writes.
it.each([
  [QuickLogAction.PERIOD_STARTED, QuickLogValue.YES, { bleedingIntensity: 'MEDIUM', isPeriodStart: true }],
  [QuickLogAction.PERIOD_ONGOING, QuickLogValue.NO, { bleedingIntensity: null, noBleedingConfirmed: true }],
  [QuickLogAction.MOOD, QuickLogValue.BAD, { moods: [{ type: 'SAD', intensity: 5 }] }],
  [QuickLogAction.PILL_TAKEN, QuickLogValue.TAKEN, { contraceptionIntake: { taken: true } }],
  [QuickLogAction.KICK_CHECK, QuickLogValue.NORMAL, { fetalMovement: 'FELT' }],
])('writes the answer of a notification into the log: %s, %s', async (action, value, written) => {
  await signIn('fresh@example.com');
  const day = render(() => ({ log: useDailyLog(today), answer: useQuickLog() }));
  // No log exists for the day yet. The pill row depends on that: `quickLog` looks at the day first
  // and would send nothing if the pill were already in it.
  await waitFor(() => expect(day.current.log.data).toBeNull());

  act(() => day.current.answer.mutate({ action, value }));
  await waitFor(() => expect(day.current.log.data).toMatchObject(written));
});

it('counts once what she says on a screen and on a notification, though no answer arrives', async () => {
  await signIn('fresh@example.com');
  const yes = { action: QuickLogAction.SEX, value: QuickLogValue.YES };
  const entry = { hadSex: true, protectionType: null, orgasm: null, partnerId: null, partnerType: null };
  const screen = render(useChangeDay);
  // Keeps the screen's save under way until `loseAnswer` is called. The wait for `times` to reach
  // 0 makes sure that the request has arrived before the quick log starts.
  const loseAnswer = service.test.hold({ method: 'PUT', path: `/daily-logs/${today}`, loseAnswer: true });
  act(() => screen.current.mutate({ date: today, change: () => ({ sexualActivities: [entry] }) }));
  await waitFor(() => expect(service.test.faults[0]!.times).toBe(0));
  const answered = quickLog(yes);
  // Lets the held request go first and then awaits the quick log, which has been running since the
  // line before. It has to find the entry of the screen in the day and send nothing, hence the
  // count of 1.
  await act(async () => (loseAnswer(), await answered));
  expect(await timesOfSex(today)).toBe(1);

  const yesterday = addToDay(today, -1);
  // This kind of entry doesn't count as told, so the quick log for yesterday still has to be sent.
  const alone = { ...entry, activityType: SexualActivityType.MASTURBATION };
  await apiClient.put(`/daily-logs/${yesterday}`, { sexualActivities: [alone] });
  service.test.fail({ method: 'POST', path: '/daily-logs/quick-log', loseAnswer: true });
  // The service stores the entry, but the caller sees a failure. The second press reads the day,
  // finds the entry and sends nothing: one entry from before plus one makes 2, where a blind
  // repeat would make 3.
  await expect(quickLog({ ...yes, date: yesterday })).rejects.toThrow();
  await quickLog({ ...yes, date: yesterday });
  expect(await timesOfSex(yesterday)).toBe(2);
});

/**
 * Asks the service directly, so the count is what was stored and not what a query has cached.
 */
const timesOfSex = async (day: string) =>
  (await apiClient.get<DailyLog>(`/daily-logs/${day}`)).data.sexualActivities.length;
