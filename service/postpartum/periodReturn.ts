import type { DailyLog } from '@ambrel/api-client';
import { addToDay, BleedingIntensity, daysFrom } from '@ambrel/domain';

import { DAYS_OF_LOCHIA } from '../pregnancy/pregnancies';

/** Without bleeding, before a period counts as a new one. */
const BREAK_DAYS = 14;
/** How long ago it may have begun for the question still to make sense. */
const DAYS_TO_ASK = 14;

interface PeriodReturnQuestion {
  logs: DailyLog[];
  today: string;
  /** The day of the birth, where it is known. */
  birth: string | undefined;
  /** When she last answered "not yet". */
  dismissedOn: string | undefined;
}

/** Her bleeding looks like a first period after the birth, and she hasn't said otherwise about it. */
export function isPeriodReturnLikely({ logs, today, birth, dismissedOn }: PeriodReturnQuestion): boolean {
  const latest = latestBleeding(logs, today);
  const start = latest && bleedingStart(logs, latest);
  if (!start || daysFrom(start, today) > DAYS_TO_ASK) return false;
  if (birth && daysFrom(birth, start) < DAYS_OF_LOCHIA) return false;
  if (dismissedOn && start <= dismissedOn) return false;
  return !logs.some((log) => isBleeding(log) && log.date < start && daysFrom(log.date, start) <= BREAK_DAYS);
}

export const latestBleeding = (logs: DailyLog[], today: string): string | undefined =>
  logs
    .filter((log) => isBleeding(log) && log.date <= today)
    .map(({ date }) => date)
    .sort()
    .at(-1);

/** The first day of the bleeding that a day belongs to. */
export function bleedingStart(logs: DailyLog[], day: string): string {
  const dayBefore = addToDay(day, -1);
  return logs.some((log) => log.date === dayBefore && isBleeding(log)) ? bleedingStart(logs, dayBefore) : day;
}

const isBleeding = ({ bleedingIntensity }: DailyLog) =>
  bleedingIntensity !== null && bleedingIntensity !== BleedingIntensity.SPOTTING;
