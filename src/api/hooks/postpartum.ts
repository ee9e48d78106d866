import type {
  confirmPeriodReturnSchema,
  createBabySchema,
  EpdsRiskLevel,
  Gender,
  moodCheckSubmitSchema,
  updateBabySchema,
} from '@ambrel/domain';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import type { z } from 'zod';

import { apiClient } from '../client';
import { path } from '../path';
import { read } from '../read';
import { refreshLoggedData } from '../refreshLoggedData';

export interface Baby {
  id: string;
  name?: string;
  /** A calendar day or a date-time; the first ten characters are the day. */
  birthDate: string;
  birthWeightG?: number;
  birthLengthCm?: number;
  gender?: Gender;
}

export interface MoodCheck {
  id: string;
  date: string;
  /** From 0 to 30. */
  score: number;
  interpretation: EpdsRiskLevel;
}

export interface PeriodReturnCheck {
  likelyPeriodReturn: boolean;
}

export const BABY_KEY = ['baby'] as const;
export const MOOD_CHECK_KEY = ['mood-check'] as const;
export const PERIOD_RETURN_CHECK_KEY = ['postpartum', 'check-period-return'] as const;

export const useBaby = () => useQuery({ queryKey: BABY_KEY, queryFn: () => read<Baby | null>('/baby') });

export function useCreateBaby() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (baby: z.input<typeof createBabySchema>) =>
      (await apiClient.post<Baby>('/baby', baby)).data,
    onSuccess: () => void cache.invalidateQueries({ queryKey: BABY_KEY }),
  });
}

export function useUpdateBaby() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async ({ id, ...change }: { id: string } & z.input<typeof updateBabySchema>) =>
      (await apiClient.patch<Baby>(path`/baby/${id}`, change)).data,
    onSuccess: () => void cache.invalidateQueries({ queryKey: BABY_KEY }),
  });
}

export const useLatestMoodCheck = () =>
  useQuery({
    queryKey: [...MOOD_CHECK_KEY, 'latest'],
    queryFn: () => read<MoodCheck | null>('/postpartum/mood-check/latest'),
  });

export const useMoodCheckHistory = ({ limit }: { limit?: number } = {}) =>
  useQuery({
    queryKey: [...MOOD_CHECK_KEY, 'history', limit],
    queryFn: () => read<MoodCheck[]>('/postpartum/mood-checks', limit ? { limit } : undefined),
  });

export function useSubmitMoodCheck() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (check: z.input<typeof moodCheckSubmitSchema>) =>
      (await apiClient.post<MoodCheck>('/postpartum/mood-check', check)).data,
    onSuccess: () => void cache.invalidateQueries({ queryKey: MOOD_CHECK_KEY }),
  });
}

export const useCheckPeriodReturn = () =>
  useQuery({
    queryKey: PERIOD_RETURN_CHECK_KEY,
    queryFn: () => read<PeriodReturnCheck>('/postpartum/check-period-return'),
  });

export function useConfirmPeriodReturn() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (bleeding: z.input<typeof confirmPeriodReturnSchema> | void) =>
      void (await apiClient.post('/postpartum/confirm-period-return', bleeding ?? {})),
    onSuccess: () => {
      refreshLoggedData(cache); // the day of bleeding is in her log now, and a new cycle begins with it
      void cache.invalidateQueries({ queryKey: ['auth', 'me'] });
      void cache.invalidateQueries({ queryKey: BABY_KEY });
      void cache.invalidateQueries({ queryKey: PERIOD_RETURN_CHECK_KEY });
    },
  });
}

export function useDismissPeriodReturn() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async () => void (await apiClient.post('/postpartum/dismiss-period-return')),
    onSuccess: () => void cache.invalidateQueries({ queryKey: PERIOD_RETURN_CHECK_KEY }),
  });
}
