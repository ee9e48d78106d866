/*
 * Checks the postpartum hooks against a local service, from the hook down to the stored record.
 * Each test signs in to the sample account, waits for the first answers, runs one mutation and
 * waits until the queries on the same render show its effect. None of them refetches by hand, so
 * the mutations themselves have to bring the queries up to date.
 */
import {
  ApiProvider,
  apiClient,
  useCheckPeriodReturn,
  useConfirmPeriodReturn,
  useCurrentPrediction,
  useDismissPeriodReturn,
  useLatestMoodCheck,
  useSubmitMoodCheck,
  type Cycle,
} from '@ambrel/api-client';
import { addToDay, formatDate, UserGoal } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();
const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;

// Seven of the ten questions count backwards: answer 0 gives 3 points there, so ten zeros make 7 ×
// 3 = 21. The second row has a 3 in just those seven places and comes to 0.
it.each([
  ['the first answer everywhere', [0, 0, 0, 0, 0, 0, 0, 0, 0, 0], 21, 'high_risk'],
  ['the best answer everywhere', [0, 0, 3, 0, 3, 3, 3, 3, 3, 3], 0, 'low_risk'],
])('scores %s', async (_answers, answers, score, interpretation) => {
  await signIn('postpartum@example.com');
  const check = render(() => ({ latest: useLatestMoodCheck(), submit: useSubmitMoodCheck() }));
  // The account starts with a score of 6, which neither row yields, so the last wait can't pass on
  // old data.
  await waitFor(() => expect(check.current.latest.data?.score).toBe(6));

  await act(() => check.current.submit.mutateAsync({ answers }));
  await waitFor(() => expect(check.current.latest.data).toMatchObject({ score, interpretation }));
});

it('begins a cycle with the first day of the bleeding that she confirms as a period', async () => {
  await signIn('postpartum@example.com');
  const periodReturn = render(() => ({
    check: useCheckPeriodReturn(),
    prediction: useCurrentPrediction(),
    confirm: useConfirmPeriodReturn(),
  }));
  await waitFor(() => expect(periodReturn.current.check.data?.likelyPeriodReturn).toBe(true));
  // Null is an answer, namely no prediction; a query still loading would have undefined here.
  expect(periodReturn.current.prediction.data).toBeNull();

  await act(() => periodReturn.current.confirm.mutateAsync({ bleedingDate: formatDate(new Date()) }));
  await waitFor(() => expect(periodReturn.current.check.data?.likelyPeriodReturn).toBe(false));
  await waitFor(() => expect(periodReturn.current.prediction.data).toBeTruthy());
  const { data: cycle } = await apiClient.get<Cycle>('/cycles/current');
  // She confirms today's bleeding, but in the sample data it began two days ago, and the cycle has
  // to start there.
  expect(cycle.startDate).toBe(addToDay(formatDate(new Date()), -2));
  expect((await apiClient.get('/auth/me')).data.goal).toBe(UserGoal.TRACKING);
});

it('asks no more about a bleeding that was no period', async () => {
  await signIn('postpartum@example.com');
  const periodReturn = render(() => ({ check: useCheckPeriodReturn(), dismiss: useDismissPeriodReturn() }));
  await waitFor(() => expect(periodReturn.current.check.data?.likelyPeriodReturn).toBe(true));

  await act(() => periodReturn.current.dismiss.mutateAsync());
  await waitFor(() => expect(periodReturn.current.check.data?.likelyPeriodReturn).toBe(false));
});
