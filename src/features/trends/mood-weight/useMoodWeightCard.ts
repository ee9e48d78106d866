/*
 * Loads the logs of the last 30 days and makes the chart of them. Without data the list is empty
 * and the chart null.
 */
import { useDailyLogs } from '@ambrel/api-client';
import { useMemo } from 'react';

import { cardState } from '../cardState';
import { useLastNDaysRange } from '../useLastNDaysRange';
import { moodAndWeight } from './moodAndWeight';

export function useMoodWeightCard() {
  const range = useLastNDaysRange(30);
  const logs = useDailyLogs({ ...range, limit: 100 });
  const chart = useMemo(() => moodAndWeight(logs.data ?? []), [logs.data]);
  return { chart, state: cardState(logs) };
}
