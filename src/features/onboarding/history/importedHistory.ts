import { addToDay, daysFrom, eachDay, type PastCycle } from '@ambrel/domain';

const MAX_GAP_DAYS = 2;
const MAX_PERIOD_DAYS = 15;
const LAST_PERIOD_DAYS = 5;
const KNOWN_PERIODS = 3;

export interface ImportedCycleHistory {
  lastPeriodStart: string;
  /** The two before the last, the oldest first. */
  pastCycles: PastCycle[];
  /** Which app it comes from. */
  source: string;
}

/** The newest periods among the days with a flow. One day without any doesn't end a period. */
export function historyOf(flowDays: string[], source: string): ImportedCycleHistory | null {
  const groups: { first: string; last: string }[] = [];
  for (const day of [...flowDays].sort()) {
    const group = groups.at(-1);
    if (group && daysFrom(group.last, day) <= MAX_GAP_DAYS) group.last = day;
    else groups.push({ first: day, last: day });
  }
  const newest = groups.at(-1);
  if (!newest) return null;
  return {
    lastPeriodStart: newest.first,
    pastCycles: groups.slice(-KNOWN_PERIODS, -1).map(({ first, last }) => ({
      startDate: first,
      periodLength: Math.min(daysFrom(first, last) + 1, MAX_PERIOD_DAYS),
    })),
    source,
  };
}

/** The days that are marked for her, as far as the calendar shows them. The last period may still be going on. */
export function daysToMark(history: ImportedCycleHistory, firstDay: string, today: string): string[] {
  const lastPeriod = { startDate: history.lastPeriodStart, periodLength: LAST_PERIOD_DAYS };
  return [lastPeriod, ...history.pastCycles]
    .flatMap(({ startDate, periodLength }) => eachDay(startDate, addToDay(startDate, periodLength - 1)))
    .filter((day) => day >= firstDay && day <= today);
}
