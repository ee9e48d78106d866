import { addToDay } from '@ambrel/domain';

/** Longer than any injection lasts, and short enough for a calendar. */
const MAX_INTERVAL_DAYS = 3650;

/** Null without a last injection, or with an interval that can't be meant. */
export function nextInjectionDay(lastInjection: string, intervalDays: number): string | null {
  const isInterval = intervalDays > 0 && intervalDays <= MAX_INTERVAL_DAYS;
  return lastInjection && isInterval ? addToDay(lastInjection, intervalDays) : null;
}
