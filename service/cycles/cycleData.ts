import { dailyLogs } from '../daily-logs/dailyLogs';
import type { Service } from '../service';

/** What she has written about her cycle. Whatever is worked out from it goes with it. */
const CYCLE_DATA = [dailyLogs];

export function forgetCycleData({ store }: Service, owner: string): void {
  for (const records of CYCLE_DATA) store.empty(records, owner);
}
