import { formatDate } from '@ambrel/domain';
import type { QueryClient } from '@tanstack/react-query';

import { currentCycleQuery, currentPredictionQuery } from './hooks/cycles';
import { dailyLogQuery } from './hooks/dailyLogs';
import { logFieldsQuery, logOptionsQuery } from './hooks/logForm';

/** Asks for what the Today tab renders first. Ends when all three have settled and never fails. */
export async function prefetchCriticalData(cache: QueryClient): Promise<void> {
  await Promise.all([
    cache.prefetchQuery(currentCycleQuery),
    cache.prefetchQuery(currentPredictionQuery),
    cache.prefetchQuery(dailyLogQuery(formatDate(new Date()))),
  ]);
}

/** Asks for what the log form is made of, while the form is still opening. */
export function prefetchLogData(cache: QueryClient): void {
  void cache.prefetchQuery(logOptionsQuery());
  void cache.prefetchQuery(logFieldsQuery);
}
