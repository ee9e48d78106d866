import type { UserGoal } from '@ambrel/domain';
import { useQuery } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { doOnce } from '../once';
import { resetRecords } from '../queryCache';
import { EXPORT_KEY } from '../queryKeys';
import { read } from '../read';
import { patchUser } from './account';

export const useUpdateProfile = () =>
  useChange(
    'name',
    async (body: { displayName: string }) => void (await apiClient.patch('/users/profile', body)),
    { write: (cache, _answer, { displayName }) => patchUser(cache, { displayName }) },
  );

export const useUpdateGoal = () =>
  useChange(
    'goal',
    async (body: { goal: UserGoal }) => void (await apiClient.patch('/users/me/goal', body)),
    { write: (cache, _answer, { goal }) => patchUser(cache, { goal }) },
  );

/** Everything that the service keeps about her, as JSON. Sent for by `refetch` only. */
export const useExportData = () =>
  useQuery({
    queryKey: EXPORT_KEY,
    queryFn: () => read('/users/me/export', (sent) => sent),
    enabled: false,
  });

/** Deletes what she has written down and keeps the account. What is on screen starts anew. */
export const useResetCycleData = () =>
  useChange(
    'allRecords',
    () =>
      doOnce({
        send: deleteCycleData,
        hasHappened: async () => !!(await deleteCycleData()), // no single record tells it, but all may go twice
      }),
    { write: (cache) => resetRecords(cache) },
  );

const deleteCycleData = () => apiClient.delete('/users/me/cycle-data');

export const useDeleteAccount = () =>
  useChange('allRecords', async () => void (await apiClient.delete('/users/me')), {
    write: (cache) => cache.clear(),
  });
