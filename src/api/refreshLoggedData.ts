import type { QueryClient } from '@tanstack/react-query';

import { CALENDAR_KEY } from './hooks/cycles';

/** Brings up to date all that follows from her logs. Started, not awaited: nobody waits for it with a spinner. */
export function refreshLoggedData(cache: QueryClient): void {
  void cache.invalidateQueries({ queryKey: ['daily-logs'] });
  void cache.invalidateQueries({ queryKey: ['cycles'] });
  void cache.refetchQueries({ queryKey: ['predictions'] }); // the next period may have moved
  void cache.invalidateQueries({ queryKey: ['gamification'] });
  void cache.invalidateQueries({ queryKey: CALENDAR_KEY });
  void cache.invalidateQueries({ queryKey: ['contraception', 'intake'] }); // the day's pill stands in its log
  void cache.invalidateQueries({ queryKey: ['weight-corridor'] });
  void cache.invalidateQueries({ queryKey: ['postpartum'] }); // whether her period is back
}
