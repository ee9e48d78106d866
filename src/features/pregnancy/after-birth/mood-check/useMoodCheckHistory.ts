import { useMoodCheckHistory as useMoodChecks } from '@ambrel/api-client';
import { interpretEpdsScore, type EpdsRiskLevel } from '@ambrel/domain';

const CHECKS_SHOWN = 10;

export interface MoodCheckHistoryItem {
  id: string;
  score: number;
  date: string;
  riskLevel: EpdsRiskLevel;
}

export function useMoodCheckHistory() {
  const { data = [], isLoading, isError, refetch } = useMoodChecks({ limit: CHECKS_SHOWN });
  const listItems = data.map(({ id, score, date }): MoodCheckHistoryItem => ({
    id,
    score,
    date,
    riskLevel: interpretEpdsScore(score),
  }));
  return {
    listItems,
    trendItems: [...listItems].reverse(),
    latest: listItems[0] ?? null,
    hasData: listItems.length > 0,
    isLoading,
    isError: isError && listItems.length === 0, // what she has seen stays when it can't be renewed
    refetch: () => void refetch(),
  };
}
