import { useLatestMoodCheck } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { isRiskLevel } from './mood-check/riskLabels';

const CHECK_INTERVAL_MS = 14 * 24 * 60 * 60_000;

export function useMoodCheckCard() {
  const router = useRouter();
  const { data: check, dataUpdatedAt, isLoading } = useLatestMoodCheck();
  return {
    score: check?.score ?? null,
    riskLevel: isRiskLevel(check?.interpretation) ? check.interpretation : null,
    // the time of the answer is renewed whenever she comes back to the app; that of the first render would not be
    needsCheck: check === null || (!!check && dataUpdatedAt - Date.parse(check.date) > CHECK_INTERVAL_MS),
    openCheck: () => router.push('/(app)/mood-check'),
    openHistory: () => router.push('/(app)/mood-check-history'),
    isLoading,
  };
}
