/*
 * Checks that a change of hers leaves no other screen with old records. The first table mounts the
 * reading hooks of many screens beside one changing hook, empties the service's list of requests,
 * sends the change and looks at which paths were read after it. The second table has the answer to
 * a stored change get lost and waits until the screen shows it all the same. Both work on the one
 * shared query cache, so each waits until it has stopped fetching before it sends anything.
 */
import {
  ApiProvider,
  queryClient,
  useCalendarDays,
  useCreateContraceptionMethod,
  useCreateMedication,
  useCreatePregnancy,
  useCreateTestResult,
  useConfirmPeriodReturn,
  useCurrentCycle,
  useCurrentPrediction,
  useCurrentUser,
  useDailySummary,
  useEmergencyContraceptionStatus,
  useEndPregnancy,
  useLatestInsight,
  useLeaderboard,
  useLogEmergencyContraception,
  useLogQuest,
  useLogFields,
  useNotifications,
  usePreferences,
  useQuests,
  useRecordIntake,
  useUpdateBirthDate,
  useUpdatePreferences,
  useUpdateProfile,
  useUpsertDailyLog,
} from '@ambrel/api-client';
import {
  addToDay,
  BleedingIntensity,
  ContraceptionMethodType,
  flowOf,
  formatDate,
  MedicationCategory,
  MedicationSubcategory,
  NotificationType,
  PregnancyOutcome,
  QuestSource,
  QuestType,
  ScheduleType,
  TestPhotoType,
} from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { useEmergencyHistory, useLogEmergency } from './hooks/emergencyContraception';

const service = startLocalService();
const today = formatDate(new Date());

/** What the screens behind the one that she is on show. */
function useOtherScreens() {
  // A refresh fetches a record at once only while some hook reads it; predictions and the current
  // user are the exceptions. A path that a row below expects therefore needs its hook mounted
  // here.
  useCurrentUser();
  useLogFields();
  useCalendarDays({ startDate: today, endDate: today });
  useCurrentCycle();
  useLatestInsight();
  useQuests();
  useLeaderboard({ period: 'weekly' });
  useDailySummary();
  useNotifications({});
  useEmergencyContraceptionStatus();
  useEmergencyHistory();
}

/** One change of hers, as the hook of a screen with what it is given there. */
const change =
  <Variables>(
    useHook: () => { mutateAsync: (variables: Variables) => Promise<unknown> },
    variables: Variables,
  ) =>
  () => {
    // The hook runs during the render, so what `change` returns must itself be called as a hook.
    // It gives back a function without arguments, which the tests call later to send.
    const { mutateAsync } = useHook();
    return () => mutateAsync(variables);
  };

/**
 * Only some of what a new stage refreshes: the paths that the hooks mounted in this test read.
 */
const STAGE = ['/auth/me', '/log-fields', '/calendar', '/cycles/current', '/predictions/current'];
const method = { type: ContraceptionMethodType.COC, startDate: today };
const iron = {
  name: 'Iron',
  category: MedicationCategory.SUPPLEMENT,
  subcategory: MedicationSubcategory.IRON,
  schedule: { type: ScheduleType.DAILY } as const,
};
const test = { date: today, testType: TestPhotoType.PREGNANCY, lineIntensity: 50, notes: null };

// Each row has a title, the demo account to sign in with, the change, and the paths that must be
// read again. The two emergency rows are crosswise: a dose recorded in one place must refresh the
// list that the other place shows.
it.each([
  ['a pregnancy has begun', 'trying', change(useCreatePregnancy, { dueDate: addToDay(today, 195) }), STAGE],
  ['a pregnancy has ended', 'pregnant', change(useEndPregnancy, { outcome: PregnancyOutcome.BIRTH }), STAGE],
  ['her period is back', 'postpartum', change(useConfirmPeriodReturn, { bleedingDate: today }), STAGE],
  [
    'a day is saved',
    'tracking',
    change(useUpsertDailyLog, { date: today, ...flowOf(BleedingIntensity.LIGHT, null) }),
    ['/ai/insights/latest', '/gamification/quests', '/calendar', '/cycles/current', '/predictions/current'],
  ],
  ['a test is saved', 'tracking', change(useCreateTestResult, test), ['/calendar', '/gamification/quests']],
  ['a medication is new', 'tracking', change(useCreateMedication, iron), ['/gamification/quests']],
  [
    'a method is new',
    'tracking',
    change(useCreateContraceptionMethod, method),
    ['/gamification/quests', '/calendar', '/predictions/current'],
  ],
  [
    "the day's pill is taken",
    'period',
    change(useRecordIntake, { date: today, taken: true }),
    ['/gamification/quests', '/calendar'],
  ],
  [
    'an emergency dose is recorded with the methods',
    'tracking',
    change(useLogEmergency, { type: 'Levonorgestrel' }),
    ['/medications/emergency-contraception'],
  ],
  [
    'an emergency dose is recorded in the log',
    'tracking',
    change(useLogEmergencyContraception, undefined),
    ['/contraception/emergency/history'],
  ],
  [
    'her birth date is another',
    'tracking',
    change(useUpdateBirthDate, { birthDate: '1990-05-05T00:00:00.000Z' }),
    ['/auth/me', '/esoteric/daily-summary'],
  ],
  [
    'her name is another',
    'tracking',
    change(useUpdateProfile, { displayName: 'Ada' }),
    ['/gamification/leaderboard'],
  ],
  [
    'she mutes a kind of notification',
    'tracking',
    change(useUpdatePreferences, { mutedTypes: [NotificationType.STREAK_MILESTONE] }),
    ['/notifications'],
  ],
])('no other screen stays old once %s', async (_what, story, useOne, paths) => {
  await signIn(`${story}@example.com`);
  // Rendered on its own, so that it can be unmounted while the other screens stay. Its record then
  // lies in the cache without a reader.
  const prediction = renderHook(useCurrentPrediction, { wrapper: ApiProvider });
  // The comma runs the other screens' hooks for their effect alone; `result.current` is the
  // sending function of `useOne`.
  const { result } = renderHook(() => (useOtherScreens(), useOne()), { wrapper: ApiProvider });
  // The first readings must be over, or their GETs would be counted as an effect of the change.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  prediction.unmount(); // predictions are fetched again also while nobody sees them

  service.test.requests = [];
  await act(() => result.current());
  // The change doesn't wait for the refresh that it starts, so the end of the sending isn't yet
  // the end of the fetching.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  const fetched = service.test.requests.filter((request) => request.method === 'GET').map(({ path }) => path);
  // Order and further paths don't matter: a change may refresh more than its row names, but not
  // less.
  expect(fetched).toEqual(expect.arrayContaining(paths));
});

// The last item of a row is a hook too. Until its record is loaded it says false, because
// `undefined` equals neither 1 nor 0.
it.each([
  [
    'a glass of water',
    change(useLogQuest, { type: QuestType.DRINK_WATER, value: 1, source: QuestSource.MANUAL }),
    () => useQuests().data?.find(({ type }) => type === QuestType.DRINK_WATER)?.current === 1,
  ],
  [
    'a preference',
    change(useUpdatePreferences, { firstDayOfWeek: 0 }),
    () => usePreferences().data?.firstDayOfWeek === 0,
  ],
])('shows %s that was stored, though the answer got lost', async (_what, useOne, useIsShown) => {
  await signIn('fresh@example.com');
  const { result } = renderHook(() => ({ send: useOne(), isShown: useIsShown() }), { wrapper: ApiProvider });
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  // Without this the wait at the end could pass on a value that was there before the change.
  expect(result.current.isShown).toBe(false);

  // Both verbs are covered, so a row needn't say which one its change uses. GET stays untouched,
  // since the stored value has to be read back.
  for (const method of ['POST', 'PATCH']) service.test.fail({ method, path: '*', loseAnswer: true });
  // The failure must still reach the caller, though the service has stored the change.
  await act(() => expect(result.current.send()).rejects.toThrow());
  await waitFor(() => expect(result.current.isShown).toBe(true));
});
