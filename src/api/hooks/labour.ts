/*
 * Reads and changes the kick and contraction sessions that the service keeps. The active session
 * of each kind is polled, and ended ones come from a separate list. A start writes the new session
 * straight into the cache entry that the polling query reads, so the screen needn't wait for the
 * next poll. Later changes name the session by its id, and those of the kick counter also pass
 * through one queue, because their order decides whether the service accepts them.
 */
import { useQuery } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { inTurn } from '../inTurn';
import { path } from '../path';
import { ACTIVE_CONTRACTIONS_KEY, ACTIVE_KICKS_KEY, CONTRACTIONS_KEY, KICKS_KEY } from '../queryKeys';
import { read } from '../read';
import { flag, instant, list, needed, number, or, record, text } from '../records';

// The kick counter and the contraction timer. The service keeps their running sessions, so that a phone that dies in
// the middle loses nothing.

export interface KickSession {
  id: string;
  startedAt: string;
  /** Null while the session runs. */
  endedAt: string | null;
  kickCount: number;
  targetCount: number;
  /**
   * The session's time limit, counted from `startedAt`. An end that arrives later is dated back to
   * it: with 120 minutes, a session begun at 8:00 ends at 10:00 even if the phone reports at
   * 18:00.
   */
  targetMinutes: number;
  /** The target was reached. */
  completed: boolean;
}

/**
 * A count or target that is missing falls back to 0 kicks of 10 within 120 minutes. The id and the
 * start have no fallback, as no later call or duration could do without them.
 */
export const asKickSession = record<KickSession>({
  id: needed(text),
  startedAt: needed(instant),
  endedAt: instant,
  kickCount: or(number, 0),
  targetCount: or(number, 10),
  targetMinutes: or(number, 120),
  completed: flag,
});

export interface Contraction {
  id: string;
  startedAt: string;
  /** Null while it lasts, as is its duration. */
  endedAt: string | null;
  /**
   * In whole terms of the service's clock, not the phone's: it is the service that fills this in
   * when the contraction is stopped or its session ends.
   */
  durationSeconds: number | null;
}

export interface ContractionSession {
  id: string;
  startedAt: string;
  /** Null while the session runs. */
  endedAt: string | null;
  contractions: Contraction[];
}

const asContractionSession = record<ContractionSession>({
  id: needed(text),
  startedAt: needed(instant),
  endedAt: instant,
  contractions: list(
    record<Contraction>({
      id: needed(text),
      startedAt: needed(instant),
      endedAt: instant,
      durationSeconds: number,
    }),
  ),
});

export const useActiveKickSession = () =>
  useQuery({
    queryKey: ACTIVE_KICKS_KEY,
    // Not wrapped in `needed`, unlike a list or a single record that must exist: null is a proper
    // answer here and means that no session is running.
    queryFn: () => read('/pregnancy/kick-counter/active', asKickSession),
    refetchInterval: 5000,
  });

/** What has ended, the latest first. */
export const useKickSessions = () =>
  useQuery({
    queryKey: [...KICKS_KEY, 'sessions'],
    queryFn: () => read('/pregnancy/kick-counter/sessions', list(asKickSession)),
  });

/**
 * The answer goes through `asKickSession` like a polled one, so the cache holds the same shape
 * whichever way a session got there.
 */
export const useStartKickSession = () =>
  useChange(
    'kickSession',
    async () => (await apiClient.post<KickSession>('/pregnancy/kick-counter/start')).data,
    { write: (cache, session) => cache.setQueryData(ACTIVE_KICKS_KEY, asKickSession(session)) },
  );

/**
 * Rejects with status 409 when the session has already ended.
 */
export const useRecordKick = () =>
  useChange('kick', (id: string) => patchKicks(path`/pregnancy/kick-counter/${id}/kick`));

/** Waits for the kicks before it: the service takes none once the session has ended. */
export const useEndKickSession = () =>
  useChange('kickSession', (id: string) => patchKicks(path`/pregnancy/kick-counter/${id}/end`));

/**
 * One queue for kicks and ends alike. Three quick taps followed by an end go out as four requests
 * in that order; sent side by side, the end could overtake a kick, which would then be refused.
 */
const patchKicks = (url: string) =>
  inTurn('kicks', async () => (await apiClient.patch<KickSession>(url)).data);

/**
 * Polled every 2 seconds, more often than the kick counter's 5. Null means that no session is
 * running.
 */
export const useActiveContractionSession = () =>
  useQuery({
    queryKey: ACTIVE_CONTRACTIONS_KEY,
    queryFn: () => read('/pregnancy/contractions/active', asContractionSession),
    refetchInterval: 2000,
  });

/** What has ended, the latest first. */
export const useContractionSessions = () =>
  useQuery({
    queryKey: [...CONTRACTIONS_KEY, 'sessions'],
    queryFn: () => read('/pregnancy/contractions/sessions', list(asContractionSession)),
  });

export const useStartContractionSession = () =>
  useChange(
    'contractionSession',
    async () => (await apiClient.post<ContractionSession>('/pregnancy/contractions/start-session')).data,
    { write: (cache, session) => cache.setQueryData(ACTIVE_CONTRACTIONS_KEY, asContractionSession(session)) },
  );

/**
 * Starting again while a contraction lasts adds no second one, so a double tap does no harm to the
 * list.
 */
export const useStartContraction = () =>
  useChange(
    'contraction',
    async (sessionId: string) =>
      (await apiClient.post<Contraction>(path`/pregnancy/contractions/${sessionId}/start`)).data,
  );

/**
 * Needs both ids: the contraction is addressed within its session.
 */
export const useStopContraction = () =>
  useChange(
    'contraction',
    async ({ sessionId, contractionId }: { sessionId: string; contractionId: string }) =>
      (await apiClient.patch<Contraction>(path`/pregnancy/contractions/${sessionId}/stop/${contractionId}`))
        .data,
  );

/**
 * A contraction that still lasts needn't be stopped first: the service closes it with the session
 * and fills in its duration.
 */
export const useEndContractionSession = () =>
  useChange(
    'contractionSession',
    async (sessionId: string) =>
      (await apiClient.patch<ContractionSession>(path`/pregnancy/contractions/${sessionId}/end`)).data,
  );
