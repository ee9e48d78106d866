import { daysFrom } from './dates';

export interface PastCycle {
  startDate: string;
  periodLength: number;
}

export interface DetectedCycles {
  lastPeriodStart: string | null;
  /** The periods before the last one, newest first. */
  pastCycles: PastCycle[];
  typicalCycleLength: number | null;
  typicalPeriodLength: number | null;
}

/** Reads periods and typical lengths out of the days on which she bled, given in any order. */
export function detectCyclesFromBleedingDays(bleedingDays: readonly string[]): DetectedCycles {
  const periods = groupIntoPeriods(bleedingDays);
  const distances = periods.slice(1).map((period, i) => daysFrom(periods[i]!.startDate, period.startDate));
  const [last, ...pastCycles] = [...periods].reverse();

  return {
    lastPeriodStart: last?.startDate ?? null,
    pastCycles,
    typicalCycleLength: median(distances),
    typicalPeriodLength: median(periods.map((period) => period.periodLength)),
  };
}

/** Days in a row make one period; a single day without bleeding ends it. Oldest first. */
function groupIntoPeriods(bleedingDays: readonly string[]): PastCycle[] {
  const periods: PastCycle[] = [];
  for (const day of [...new Set(bleedingDays)].sort()) {
    const current = periods.at(-1);
    if (current && daysFrom(current.startDate, day) === current.periodLength) current.periodLength += 1;
    else periods.push({ startDate: day, periodLength: 1 });
  }
  return periods;
}

/** Between two middle values, the whole number above their mean. */
export function median(values: readonly number[]): number | null {
  const sorted = [...values].sort((a, b) => a - b);
  const lower = sorted[Math.floor((sorted.length - 1) / 2)];
  const upper = sorted[Math.floor(sorted.length / 2)];
  return lower === undefined || upper === undefined ? null : Math.ceil((lower + upper) / 2);
}
