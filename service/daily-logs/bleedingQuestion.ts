import type { DailyLog, SavedDailyLog } from '@ambrel/api-client';

import { nextStart, type CycleHistory } from '../cycles/cycleRules';
import { daysFrom } from '../days';

const FIRST_DAY_IN_DOUBT = 8;
const NEAR_PERIOD_DAYS = 5;
const CONFLICT_DAYS = 10;

interface SavedBleeding {
  change: Partial<DailyLog>;
  /** The day as it stands after the change. */
  log: DailyLog;
  logs: DailyLog[];
  history: CycleHistory;
}

export type BleedingQuestion = Pick<SavedDailyLog, 'bleedingClassificationPrompt' | 'periodStartConflict'>;

/** What only she can say about the bleeding that was just saved: is it a new period, and which day did it start? */
export function bleedingQuestion({ change, log, logs, history }: SavedBleeding): BleedingQuestion {
  if (!change.bleedingIntensity && !change.isPeriodStart) return {};
  if (log.isPeriodStart === false) return {};
  if (log.isPeriodStart) return conflict(log.date, logs);

  const cycle = history.cycles.findLast(({ startDate }) => startDate <= log.date);
  if (!cycle || daysFrom(cycle.startDate, log.date) + 1 < FIRST_DAY_IN_DOUBT) return {};

  // a late period is expected too
  const daysToPeriod = daysFrom(log.date, nextStart(cycle, history));
  return {
    bleedingClassificationPrompt: { kind: daysToPeriod <= NEAR_PERIOD_DAYS ? 'NEAR_PERIOD' : 'MID_CYCLE' },
  };
}

function conflict(date: string, logs: DailyLog[]): BleedingQuestion {
  const distance = (log: DailyLog) => Math.abs(daysFrom(log.date, date));
  const [closest] = logs
    .filter((log) => log.isPeriodStart && log.date !== date && distance(log) <= CONFLICT_DAYS)
    .sort((a, b) => distance(a) - distance(b));
  return closest ? { periodStartConflict: { conflictDate: closest.date } } : {};
}
