import {
  useLeaderboard,
  useMyRank,
  useToggleLeaderboardOptIn,
  type LeaderboardPeriod,
} from '@ambrel/api-client';
import { useState } from 'react';

/** Who takes part is ranked, and nobody else is shown. She decides by a tap. */
export function useLeaderboardScreen() {
  const [period, setPeriod] = useState<LeaderboardPeriod>('weekly');
  const { data: ranking, isLoading, isError, refetch } = useLeaderboard({ period });
  const { data: standing } = useMyRank();
  const { mutate: toggleOptIn } = useToggleLeaderboardOptIn();
  return {
    period,
    setPeriod,
    entries: ranking?.entries ?? [],
    ownRank: ranking?.currentUserRank ?? null,
    isLoading,
    hasError: isError && !isLoading,
    refetch,
    /** Undefined while it isn't known. */
    isOptedIn: standing?.optedIn,
    toggleOptIn: () => toggleOptIn(),
  };
}
