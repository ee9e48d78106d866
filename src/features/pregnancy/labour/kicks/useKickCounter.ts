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

  const { count, kick, forgetTaps } = useKickTaps(session);
  const startSession = useStartKickSession();
  const endSession = useEndKickSession();
  const { save } = useSave();

  const start = () => {
    forgetTaps();
    return save(() => startSession.mutateAsync());
  };
  const end = async () => {
    if (session && (await save(() => endSession.mutateAsync(session.id)))) forgetTaps();
  };

  const now = useSecond(isActive);
  const timeRemaining = isActive ? Math.max(Math.floor((timeIsUp(session) - now) / 1000), 0) : 0;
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
    start,
    kick,
    end,
  };
}

const timeIsUp = ({ startedAt, targetMinutes }: KickSession) =>
  Date.parse(startedAt) + targetMinutes * 60_000;

/** Counts a tap at once, ahead of the service, and returns to what the service has as soon as that is known to differ. */
function useKickTaps(session: KickSession | null) {
  const saveEach = useSaveEach();
  const recordKick = useRecordKick();

  const [tappedCount, setTappedCount] = useState<number | null>(null);
  const [storedCount, setStoredCount] = useState(session?.kickCount);
  if (storedCount !== session?.kickCount) {
    setStoredCount(session?.kickCount);
    setTappedCount(null);
  }

  const kick = async () => {
    if (!session) return;
    haptics.medium();
    setTappedCount((latest) => (latest ?? session.kickCount) + 1);
    const isRecorded = await saveEach(() => recordKick.mutateAsync(session.id));
    if (!isRecorded) setTappedCount(null);
  };

  return { count: tappedCount ?? session?.kickCount ?? 0, kick, forgetTaps: () => setTappedCount(null) };
}

/** Ends a session whose time is up, once. */
function useEndInTime(id: string | null, end: (id: string) => void): void {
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
