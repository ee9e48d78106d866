import { dailyLogs } from '../daily-logs/dailyLogs';
import { pictures } from '../pictures/pictures';
import type { Service } from '../service';
import { usualLengths } from './usualLengths';

/** What she has written about her cycle. Whatever is worked out from it goes with it. */
const CYCLE_DATA = [dailyLogs, usualLengths];

export function forgetCycleData({ store }: Service, owner: string): void {
  const tests = store
    .rows(dailyLogs, owner)
    .list()
    .flatMap(({ testPhotos }) => testPhotos);
  for (const { id } of tests) store.rows(pictures, owner).remove(id);
  for (const records of CYCLE_DATA) store.empty(records, owner);
}
