/*
 * Checks a new cycle and the range of days a calendar may ask for.
 */
import { z } from 'zod';

import { daysFrom } from '../dates';
import { calendarDay, dayRange, text } from './fields';

export const createCycleSchema = z.object({ startDate: calendarDay, notes: text({ max: 2000 }).nullish() });

export const MAX_CALENDAR_RANGE_DAYS = 400;

export const calendarRangeQuerySchema = dayRange
  .refine((range) => lengthInDays(range) >= 1, {
    path: ['endDate'],
    message: 'endDate must be on or after startDate',
  })
  .refine((range) => lengthInDays(range) <= MAX_CALENDAR_RANGE_DAYS, {
    path: ['endDate'],
    message: `Date range too large (max ${MAX_CALENDAR_RANGE_DAYS} days)`,
  });

/**
 * Counts both ends: the same day twice gives 0 + 1 = 1, the shortest range allowed, and an end one
 * day before the start gives 0.
 */
function lengthInDays({ startDate, endDate }: { startDate: string; endDate: string }): number {
  return daysFrom(startDate, endDate) + 1;
}
