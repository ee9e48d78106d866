import { useDailyLogs } from '@ambrel/api-client';
import { useMemo } from 'react';

import { useLastNDaysRange } from '../useLastNDaysRange';
import { moodAndWeight } from './moodAndWeight';

export function useMoodWeightCard() {
  const range = useLastNDaysRange(30);
  const { data: logs, isLoading } = useDailyLogs({ ...range, limit: 100 });
  const chart = useMemo(() => moodAndWeight(logs ?? []), [logs]);
  return { chart, isLoading };
}
