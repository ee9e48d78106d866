import type { UserGoal } from '@ambrel/domain';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { apiClient } from '../client';
import { resetRecords } from '../queryCache';
import { read } from '../read';
import { refreshPregnancy } from '../refreshPregnancy';
import { currentUserQuery } from './account';

export function useUpdateProfile() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (body: { displayName: string }) => void (await apiClient.patch('/users/profile', body)),
    onSuccess: () => void cache.invalidateQueries({ queryKey: currentUserQuery.queryKey }),
  });
}

export function useUpdateGoal() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (body: { goal: UserGoal }) => void (await apiClient.patch('/users/me/goal', body)),
    onSuccess: () => {
      void cache.invalidateQueries({ queryKey: currentUserQuery.queryKey });
      void cache.invalidateQueries({ queryKey: ['log-fields'] });
      refreshPregnancy(cache); // another goal deletes the record of a pregnancy
    },
  });
}

/** Everything that the service keeps about her, as JSON. Sent for by `refetch` only. */
export const useExportData = () =>
  useQuery({
    queryKey: ['users', 'export'],
    queryFn: () => read<unknown>('/users/me/export'),
    enabled: false,
  });

/** Deletes what she has written down and keeps the account. What is on screen starts anew. */
export function useResetCycleData() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async () => void (await apiClient.delete('/users/me/cycle-data')),
    onSuccess: () => resetRecords(cache),
  });
}

export function useDeleteAccount() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async () => void (await apiClient.delete('/users/me')),
    onSuccess: () => cache.clear(),
  });
}
