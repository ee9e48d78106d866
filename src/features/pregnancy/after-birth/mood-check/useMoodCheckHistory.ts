import { useMoodCheckHistory as useMoodChecks } from '@ambrel/api-client';
import { interpretEpdsScore, type EpdsRiskLevel } from '@ambrel/domain';

import { isRiskLevel } from './riskLabels';

const CHECKS_SHOWN = 10;

export interface MoodCheckHistoryItem {
  id: string;
  score: number;
  date: string;
  riskLevel: EpdsRiskLevel;
}

export function useMoodCheckHistory() {
  const { data = [], isLoading, isError, refetch } = useMoodChecks({ limit: CHECKS_SHOWN });
  const listItems = data.map(({ id, score, date, interpretation }): MoodCheckHistoryItem => ({
    id,
    score,
    date,
    // the service has judged all her answers, not the score alone
    riskLevel: isRiskLevel(interpretation) ? interpretation : interpretEpdsScore(score),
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
