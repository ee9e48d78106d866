import { daysFrom } from '@ambrel/domain';

/** Bleeding after a shorter break than this still belongs to the last period. */
const MIN_BREAK_DAYS = 10;

/** Whether a period begins on the day, of all the days on which she bled. */
export const opensPeriod = (day: string, bleedingDays: string[]): boolean =>
  !bleedingDays.some((other) => other < day && daysFrom(other, day) <= MIN_BREAK_DAYS);
