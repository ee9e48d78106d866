/*
 * Holds the logic of a kick session for the view: the count, the countdown, the history and the
 * actions. The session comes from the service, while useKickTaps lays taps over it that are not
 * confirmed yet. A clock that ticks only during a session gives the remaining time and, once that
 * is used up, the id that makes useEndInTime end the session.
 */
import {
  couldNotLoad,
  useActiveKickSession,
  useEndKickSession,
  useKickSessions,
  useRecordKick,
  useStartKickSession,
  type KickSession,
} from '@ambrel/api-client';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { haptics, useSave, useSaveEach } from '@/ui';
import { useSecond } from '../useSecond';

const USUAL_TARGET = 10;

export function useKickCounter() {
  const active = useActiveKickSession();
  const sessions = useKickSessions();
  const session = active.data ?? null;
  const isActive = !!session && !session.endedAt;

  const { count, kick } = useKickTaps(session);
  const startSession = useStartKickSession();
  const endSession = useEndKickSession();
  const { save } = useSave();

  const now = useSecond(isActive);
  // Never below 0, even if the session ran out long ago. With 120 target minutes and a start 119
  // minutes ago, 60 seconds remain.
  const timeRemaining = isActive ? Math.max(Math.floor((timeIsUp(session) - now) / 1000), 0) : 0;
  // The id is passed only once the time is up and null before, so the change from one to the other
  // is what triggers the end.
  useEndInTime(isActive && now >= timeIsUp(session) ? session.id : null, endSession.mutate);

  return {
    isActive,
    count,
    targetCount: session?.targetCount ?? USUAL_TARGET,
    timeRemaining,
    sessions: sessions.data ?? [],
    // asked again and again, and the view must not change with each attempt
    isLoading: !active.isFetched || (!isActive && sessions.isLoading),
    hasFailed: active.isFetched && active.data === undefined,
    refetch: () => void active.refetch(),
    retryHistory: couldNotLoad(sessions) ? () => void sessions.refetch() : undefined,
    isStarting: startSession.isPending,
    start: () => save(() => startSession.mutateAsync()),
    kick,
    end: () => session && save(() => endSession.mutateAsync(session.id)),
  };
}

const timeIsUp = ({ startedAt, targetMinutes }: KickSession) =>
  Date.parse(startedAt) + targetMinutes * 60_000;

/** Counts a tap at once, ahead of the service. One that it doesn't take is taken back. */
function useKickTaps(session: KickSession | null) {
  const saveEach = useSaveEach();
  const recordKick = useRecordKick();
  const [tapped, setTapped] = useState<Pick<KickSession, 'id' | 'kickCount'> | null>(null);
  // The higher of the two counts wins, so an older answer from the service cannot make the number
  // jump back during quick taps. Taps of another session count as 0, so a new session does not
  // inherit them.
  const countOf = (taps: typeof tapped) =>
    Math.max(taps && taps.id === session?.id ? taps.kickCount : 0, session?.kickCount ?? 0);

  const kick = async () => {
    if (!session) return;
    haptics.medium();
    // Works from the latest state, not from the rendered count: two taps before the next render,
    // with 0 at the service, give 1 and then 2.
    setTapped((latest) => ({ id: session.id, kickCount: countOf(latest) + 1 }));
    const isRecorded = await saveEach(() => recordKick.mutateAsync(session.id));
    // Drops the whole local count, not just one tap, and so falls back to what the service last
    // reported.
    if (!isRecorded) setTapped(null);
  };

  return { count: countOf(tapped), kick };
}

/** Ends a session whose time is up, once. */
function useEndInTime(id: string | null, end: (id: string) => void): void {
  // A ref, since remembering the id must not render anything. It keeps a second end from being
  // sent if the same id comes up again.
  const endedId = useRef<string | null>(null);
  const endOnce = useEffectEvent((expiredId: string) => {
    if (endedId.current === expiredId) return;
    endedId.current = expiredId;
    end(expiredId);
  });
  useEffect(() => {
    if (id) endOnce(id);
  }, [id]);
}
