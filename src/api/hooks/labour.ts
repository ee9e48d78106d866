import { useMutation, useQuery, useQueryClient, type QueryKey } from '@tanstack/react-query';

import { apiClient } from '../client';
import { path } from '../path';
import { read } from '../read';

// The kick counter and the contraction timer. The service keeps their running sessions, so that a phone that dies in
// the middle loses nothing.

export interface KickSession {
  id: string;
  startedAt: string;
  /** Null while the session runs. */
  endedAt: string | null;
  kickCount: number;
  targetCount: number;
  targetMinutes: number;
  /** The target was reached. */
  completed: boolean;
}

export interface Contraction {
  id: string;
  startedAt: string;
  /** Null while it lasts, as is its duration. */
  endedAt: string | null;
  durationSeconds: number | null;
}

export interface ContractionSession {
  id: string;
  startedAt: string;
  /** Null while the session runs. */
  endedAt: string | null;
  contractions: Contraction[];
}

const KICKS_KEY = ['kick-counter'] as const;
const ACTIVE_KICKS_KEY = [...KICKS_KEY, 'active'] as const;
const CONTRACTIONS_KEY = ['contractions'] as const;
const ACTIVE_CONTRACTIONS_KEY = [...CONTRACTIONS_KEY, 'active'] as const;

export const useActiveKickSession = () =>
  useQuery({
    queryKey: ACTIVE_KICKS_KEY,
    queryFn: () => read<KickSession | null>('/pregnancy/kick-counter/active'),
    refetchInterval: 5000,
  });

/** What has ended, the latest first. */
export const useKickSessions = () =>
  useQuery({
    queryKey: [...KICKS_KEY, 'sessions'],
    queryFn: () => read<KickSession[]>('/pregnancy/kick-counter/sessions'),
  });

export const useStartKickSession = () =>
  useStep(KICKS_KEY, async () => (await apiClient.post<KickSession>('/pregnancy/kick-counter/start')).data);

export const useRecordKick = () =>
  useStep(
    ACTIVE_KICKS_KEY,
    async (id: string) => (await apiClient.patch<KickSession>(path`/pregnancy/kick-counter/${id}/kick`)).data,
  );

export const useEndKickSession = () =>
  useStep(
    KICKS_KEY,
    async (id: string) => (await apiClient.patch<KickSession>(path`/pregnancy/kick-counter/${id}/end`)).data,
  );

export const useActiveContractionSession = () =>
  useQuery({
    queryKey: ACTIVE_CONTRACTIONS_KEY,
    queryFn: () => read<ContractionSession | null>('/pregnancy/contractions/active'),
    refetchInterval: 2000,
  });

/** What has ended, the latest first. */
export const useContractionSessions = () =>
  useQuery({
    queryKey: [...CONTRACTIONS_KEY, 'sessions'],
    queryFn: () => read<ContractionSession[]>('/pregnancy/contractions/sessions'),
  });

export const useStartContractionSession = () =>
  useStep(
    CONTRACTIONS_KEY,
    async () => (await apiClient.post<ContractionSession>('/pregnancy/contractions/start-session')).data,
  );

export const useStartContraction = () =>
  useStep(
    ACTIVE_CONTRACTIONS_KEY,
    async (sessionId: string) =>
      (await apiClient.post<Contraction>(path`/pregnancy/contractions/${sessionId}/start`)).data,
  );

export const useStopContraction = () =>
  useStep(
    ACTIVE_CONTRACTIONS_KEY,
    async ({ sessionId, contractionId }: { sessionId: string; contractionId: string }) =>
      (await apiClient.patch<Contraction>(path`/pregnancy/contractions/${sessionId}/stop/${contractionId}`))
        .data,
  );

export const useEndContractionSession = () =>
  useStep(
    CONTRACTIONS_KEY,
    async (sessionId: string) =>
      (await apiClient.patch<ContractionSession>(path`/pregnancy/contractions/${sessionId}/end`)).data,
  );

/** One step of a session, after which its records are fetched again. */
function useStep<Answer, Target = void>(staleKey: QueryKey, step: (target: Target) => Promise<Answer>) {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: step,
    onSuccess: () => void cache.invalidateQueries({ queryKey: staleKey }),
  });
}
