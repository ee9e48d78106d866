import {
  ApiProvider,
  currentUserQuery,
  queryClient,
  useConfirmPeriodReturn,
  useCreatePregnancy,
  useDeletePregnancy,
  useEndPregnancy,
  useResetCycleData,
} from '@ambrel/api-client';
import { addToDay, formatDate, PregnancyOutcome } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { useRole } from './useRole';

const service = startLocalService();
const today = formatDate(new Date());

it('knows that she is pregnant also when the service does not answer', async () => {
  await signIn('pregnant@example.com');
  service.test.fail({ method: 'GET', path: '/auth/me', status: 500, times: 9 });

  const { result } = renderHook(useRole, { wrapper: ApiProvider });
  void queryClient.invalidateQueries({ queryKey: currentUserQuery.queryKey });
  await waitFor(() => expect(queryClient.getQueryState(currentUserQuery.queryKey)?.status).toBe('error'));
  expect(result.current.isPregnant).toBe(true);
});

const birth = { outcome: PregnancyOutcome.BIRTH };

it.each([
  ['begins a pregnancy', 'trying', useCreatePregnancy, { dueDate: addToDay(today, 195) }, 'isPregnant'],
  ['gives birth', 'pregnant', useEndPregnancy, birth, 'isPostpartum'],
  ['deletes her pregnancy', 'pregnant', useDeletePregnancy, undefined, 'isFemaleNotPregnant'],
  ['has her period again', 'postpartum', useConfirmPeriodReturn, undefined, 'isFemaleNotPregnant'],
  ['deletes all her records', 'tracking', useResetCycleData, undefined, 'isFemaleNotPregnant'],
] as const)(
  'shows her the right screens at once when she %s',
  async (_what, story, useOne, variables, role) => {
    await signIn(`${story}@example.com`);
    const useChange = useOne as () => { mutateAsync: (variables?: object) => Promise<unknown> };
    const { result } = renderHook(() => ({ role: useRole(), change: useChange() }), { wrapper: ApiProvider });

    await act(() => result.current.change.mutateAsync(variables));
    await waitFor(() => expect(result.current.role[role]).toBe(true));
  },
);
