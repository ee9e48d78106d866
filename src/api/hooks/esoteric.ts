import type { Biorhythm, ZodiacSign } from '@ambrel/domain';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';

import { apiClient } from '../client';
import { path } from '../path';
import { StaleTimes } from '../queryCache';
import { read } from '../read';
import { currentUserQuery } from './account';
import { preferencesQuery } from './preferences';

export interface MbtiMessage {
  id: string;
  role: 'user' | 'assistant';
  content: string;
}

export interface MbtiSession {
  sessionId: string;
  /** What was said in a test already under way, the oldest first. Then `message` is not shown. */
  history?: MbtiMessage[];
  message: MbtiMessage;
}

export type MbtiLetter = 'E' | 'I' | 'S' | 'N' | 'T' | 'F' | 'J' | 'P';

export interface MbtiResult {
  /** Four letters, "INFJ" for one. */
  type: string;
  scores?: Record<MbtiLetter, number>;
}

export interface MbtiReply {
  message: MbtiMessage;
  completed: boolean;
  /** Present when the test is completed. */
  result?: MbtiResult;
}

const MBTI_KEY = ['esoteric', 'mbti'] as const;

export const useStartMbtiTest = () =>
  useMutation({ mutationFn: async () => (await apiClient.post<MbtiSession>('/esoteric/mbti/start')).data });

export function useSendMbtiMessage() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async ({ sessionId, content }: { sessionId: string; content: string }) =>
      (await apiClient.post<MbtiReply>(path`/esoteric/mbti/${sessionId}/message`, { content })).data,
    onSuccess: ({ completed }) => {
      if (completed) void cache.invalidateQueries({ queryKey: MBTI_KEY });
    },
  });
}

export const useMbtiResult = () =>
  useQuery({
    queryKey: [...MBTI_KEY, 'result'],
    queryFn: () => read<MbtiResult | null>('/esoteric/mbti/result'),
  });

/** The day as an instant, or null to forget it. */
export function useUpdateBirthDate() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (body: { birthDate: string | null }) =>
      void (await apiClient.patch('/users/me/birth-date', body)),
    onSuccess: () => {
      void cache.invalidateQueries({ queryKey: currentUserQuery.queryKey });
      void cache.invalidateQueries({ queryKey: preferencesQuery.queryKey });
    },
  });
}

/** She doesn't want to be asked about the esoteric extras again. */
export function useDismissDiscovery() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async () => void (await apiClient.post('/users/me/dismiss-discovery')),
    onSuccess: () => void cache.invalidateQueries({ queryKey: preferencesQuery.queryKey }),
  });
}

export type BiorhythmOfDay = { date: string } & Biorhythm;

/** The days of a month, "2024-03" for one. */
export const useBiorhythms = ({ month, enabled = true }: { month: string; enabled?: boolean }) =>
  useQuery({
    queryKey: ['esoteric', 'biorhythms', month],
    queryFn: () => read<BiorhythmOfDay[]>('/esoteric/biorhythms', { month }),
    staleTime: StaleTimes.SEMI_STATIC,
    enabled: enabled && month !== '',
  });

export interface EsotericSummary {
  zodiacSign: ZodiacSign;
  lifePathNumber: number;
  personalDayNumber: number;
  /** From -100 to 100. */
  biorhythms: Biorhythm;
}

/** Null without a birth date. */
export const useDailySummary = ({ enabled = true } = {}) =>
  useQuery({
    queryKey: ['esoteric', 'daily-summary'],
    queryFn: () => read<EsotericSummary | null>('/esoteric/daily-summary'),
    staleTime: StaleTimes.SEMI_STATIC,
    enabled,
  });
