import { formatDate } from '@ambrel/domain';
import type { QueryClient } from '@tanstack/react-query';

import { currentCycleQuery, currentPredictionQuery } from './hooks/cycles';
import { dailyLogQuery } from './hooks/dailyLogs';
import { logFieldsQuery, logOptionsQuery } from './hooks/logForm';

/** Fetches what the Today tab renders first. Resolves when all three requests have settled, and never rejects. */
export async function prefetchCriticalData(cache: QueryClient): Promise<void> {
  await Promise.all([
    cache.prefetchQuery(currentCycleQuery),
    cache.prefetchQuery(currentPredictionQuery),
    cache.prefetchQuery(dailyLogQuery(formatDate(new Date()))),
  ]);
}

/** Fetches the fields and options of the log form while the form is still opening. */
export function prefetchLogData(cache: QueryClient): void {
  void cache.prefetchQuery(logOptionsQuery());
  void cache.prefetchQuery(logFieldsQuery);
}
