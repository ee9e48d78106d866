import type { DailyLog, SavedDailyLog } from '@ambrel/api-client';
import { daysFrom } from '@ambrel/domain';

import { callersCycles, historyOf, isInterrupted, mayBeFirstPeriod } from '../cycles/cycleRecords';
import { nextStart, type CycleHistory } from '../cycles/cycleRules';
import { own, type Call } from '../http';
import { dailyLogs } from './dailyLogs';

const FIRST_DAY_IN_DOUBT = 8;
const NEAR_PERIOD_DAYS = 5;
const CONFLICT_DAYS = 10;

interface SavedBleeding {
  change: Partial<DailyLog>;
  /** The day as it stands after the change. */
  log: DailyLog;
  logs: DailyLog[];
  history: CycleHistory;
  /** No period is expected then, and "is it a new one?" is the wrong question. */
  isCycleInterrupted?: boolean;
  /** It may be the first one after a pregnancy. */
  mayBeFirst?: boolean;
}

export type BleedingQuestion = Pick<SavedDailyLog, 'bleedingClassificationPrompt' | 'periodStartConflict'>;

/** The question that a change of the caller's diary raises, if any. */
export function questionAfter(call: Call, change: Partial<DailyLog>, log: DailyLog): BleedingQuestion {
  const cycles = callersCycles(call);
  return bleedingQuestion({
    change,
    log,
    logs: own(call, dailyLogs).list(),
    history: historyOf(cycles),
    isCycleInterrupted: isInterrupted(cycles, log.date),
    mayBeFirst: mayBeFirstPeriod(cycles, log.date),
  });
}

/** What only she can say about the bleeding that was just saved: is it a new period, and which day did it start? */
export function bleedingQuestion(saved: SavedBleeding): BleedingQuestion {
  const { change, log, logs, history, isCycleInterrupted, mayBeFirst } = saved;
  if (!change.bleedingIntensity && !change.isPeriodStart) return {};
  if (log.isPeriodStart === false) return {};
  if (log.isPeriodStart) return conflict(log.date, logs);
  if (isCycleInterrupted) return mayBeFirst ? { bleedingClassificationPrompt: { kind: 'NEAR_PERIOD' } } : {};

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
