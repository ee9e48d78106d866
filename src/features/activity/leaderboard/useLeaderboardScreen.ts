/*
 * Holds the chosen period, asks for its ranking, and joins it with her own standing and the switch
 * for taking part. The ranking depends on the period; the standing is a request of its own and
 * doesn't.
 */
import {
  couldNotLoad,
  useLeaderboard,
  useMyRank,
  useToggleLeaderboardOptIn,
  type LeaderboardPeriod,
} from '@ambrel/api-client';
import { useState } from 'react';

import { useLastTime } from '@/platform/lastTime';
import { useSave } from '@/ui';

/** Who takes part is ranked, and nobody else is shown. She decides by a tap. */
export function useLeaderboardScreen() {
  const [period, setPeriod] = useState<LeaderboardPeriod>('weekly');
  const asked = useLeaderboard({ period });
  const ranking = asked.data;
  // Kept as a number, 1 for ranked and 0 for not. Without a ranking yet, undefined is handed on,
  // so that "not known" isn't taken for "not ranked".
  const isRanked = useLastTime('leaderboard rank', ranking && Number(ranking.currentUserRank != null)) === 1;
  const { data: standing } = useMyRank();
  const { mutateAsync: toggleOptIn } = useToggleLeaderboardOptIn();
  const { save } = useSave();
  return {
    period,
    setPeriod,
    entries: ranking?.entries ?? [],
    isRanked,
    ownRank: ranking?.currentUserRank ?? null,
    isLoading: asked.isLoading,
    hasFailed: couldNotLoad(asked),
    refetch: () => void asked.refetch(),
    /** Undefined while it isn't known. */
    isOptedIn: standing?.optedIn,
    // Takes no argument, so the press event of the button that calls it never reaches the
    // mutation.
    toggleOptIn: () => save(() => toggleOptIn()),
  };
}
