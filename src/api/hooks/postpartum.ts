/*
 * Reads and changes what the service keeps for the time after a birth: the baby, the mood checks
 * and the question whether a bleeding is the returning period. Queries pass each answer through a
 * record reader before it reaches the cache. Mutations go through `useChange` under the name of
 * what they change, and leave it to the queries to show the new state.
 */
import {
  Gender,
  type confirmPeriodReturnSchema,
  type createBabySchema,
  type EpdsRiskLevel,
  type moodCheckSubmitSchema,
  type updateBabySchema,
} from '@ambrel/domain';
import { useQuery } from '@tanstack/react-query';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { createOnce } from '../once';
import { path } from '../path';
import { BABY_KEY, MOOD_CHECK_KEY, PERIOD_RETURN_CHECK_KEY } from '../queryKeys';
import { read } from '../read';
import { day, flag, list, needed, number, oneOf, optional, record, text, type Reader } from '../records';

export interface Baby {
  id: string;
  name?: string;
  /** A calendar day or a date-time; the first ten characters are the day. */
  birthDate: string;
  birthWeightG?: number;
  birthLengthCm?: number;
  gender?: Gender;
}

const asBaby = record<Baby>({
  id: needed(text),
  name: optional(text),
  birthDate: needed(day),
  birthWeightG: optional(number),
  birthLengthCm: optional(number),
  gender: optional(oneOf(Gender)),
});

export interface MoodCheck {
  id: string;
  date: string;
  /** From 0 to 30. */
  score: number;
  interpretation: EpdsRiskLevel;
}

/**
 * The cast is for the compiler alone: `interpretation` is read as plain text, whereas `gender`
 * above is held against its enum.
 */
const asMoodCheck = record<MoodCheck>({
  id: needed(text),
  date: needed(day),
  score: needed(number),
  interpretation: text as Reader<EpdsRiskLevel>,
});

export interface PeriodReturnCheck {
  likelyPeriodReturn: boolean;
}

const asPeriodReturn = record<PeriodReturnCheck>({ likelyPeriodReturn: flag });

export const useBaby = () => useQuery({ queryKey: BABY_KEY, queryFn: () => read('/baby', asBaby) });

export const useCreateBaby = () =>
  useChange(
    'baby',
    async (baby: z.input<typeof createBabySchema>) => (await apiClient.post<Baby>('/baby', baby)).data,
  );

/**
 * The id goes into the path and is taken out of the body, which holds the changed fields alone.
 */
export const useUpdateBaby = () =>
  useChange(
    'baby',
    async ({ id, ...change }: { id: string } & z.input<typeof updateBabySchema>) =>
      (await apiClient.patch<Baby>(path`/baby/${id}`, change)).data,
  );

/**
 * Latest and history share the start of their keys, and react-query matches keys by prefix, so one
 * refresh of `MOOD_CHECK_KEY` reaches both.
 */
export const useLatestMoodCheck = () =>
  useQuery({
    queryKey: [...MOOD_CHECK_KEY, 'latest'],
    queryFn: () => read('/postpartum/mood-check/latest', asMoodCheck),
  });

/**
 * The limit is part of the key, so lists of different length don't overwrite each other. Without a
 * limit, or with 0, no parameter is sent.
 */
export const useMoodCheckHistory = ({ limit }: { limit?: number } = {}) =>
  useQuery({
    queryKey: [...MOOD_CHECK_KEY, 'history', limit],
    queryFn: () => read('/postpartum/mood-checks', list(asMoodCheck), limit ? { limit } : undefined),
  });

export const useSubmitMoodCheck = () =>
  useChange('moodCheck', (check: z.input<typeof moodCheckSubmitSchema>) =>
    createOnce({
      what: check,
      send: async () => (await apiClient.post<MoodCheck>('/postpartum/mood-check', check)).data,
      // Read without a limit, so that the check is looked up in all that the service lists.
      list: () => read('/postpartum/mood-checks', list(asMoodCheck)),
    }),
  );

export const useCheckPeriodReturn = ({ enabled = true } = {}) =>
  useQuery({
    queryKey: PERIOD_RETURN_CHECK_KEY,
    queryFn: () => read('/postpartum/check-period-return', needed(asPeriodReturn)),
    enabled,
  });

/**
 * May be called with no bleeding at all; the service then still gets an object, an empty one.
 */
export const useConfirmPeriodReturn = () =>
  useChange(
    'periodReturn',
    async (bleeding: z.input<typeof confirmPeriodReturnSchema> | void) =>
      void (await apiClient.post('/postpartum/confirm-period-return', bleeding ?? {})),
  );

/**
 * Goes by another change name than the confirmation, which also begins a cycle and moves her goal.
 */
export const useDismissPeriodReturn = () =>
  useChange(
    'periodReturnDismissed',
    async () => void (await apiClient.post('/postpartum/dismiss-period-return')),
  );
