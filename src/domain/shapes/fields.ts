import { z } from 'zod';

// The kinds of field that the request shapes are made of.

/**
 * Text whose limits count UTF-16 code units, as the service does; the validator's own limits count whole characters,
 * so that a note full of emoji would pass here and be refused there. The messages stand under the fields of a form.
 */
export function text({ min = 0, max = Infinity }: { min?: number; max?: number } = {}) {
  const isExact = min === max;
  const tooShort = min === 1 ? 'Required' : `Must be ${isExact ? 'exactly' : 'at least'} ${min} characters`;
  const tooLong = `Must be ${isExact ? 'exactly' : 'at most'} ${max} characters`;
  return z
    .string()
    .refine((value) => value.length >= min, tooShort)
    .refine((value) => value.length <= max, tooLong);
}

/** A whole number in a range, both ends included. */
export const whole = (min: number, max = Infinity) => z.int().min(min).max(max);

/** A whole number that arrives as text, from a query or a form. Only text is converted, so that null is no zero. */
export const wholeFromText = (min: number, max?: number) =>
  z.preprocess(
    (value) => (typeof value === 'string' && value.trim() ? Number(value) : value),
    whole(min, max),
  );

/** Year, month and day as text. Only the form is checked, not whether the day exists. */
export const calendarDay = z.string().regex(/^\d{4}-\d{2}-\d{2}$/);

/** The first and the last of some calendar days. Nothing holds them in order. */
export const dayRange = z.object({ startDate: calendarDay, endDate: calendarDay });

/** The time of a reminder or of an intake. Only the form is checked: stored times may lie past 23:59. */
export const reminderTime = z.string().regex(/^\d{2}:\d{2}$/);

/** A point in time as the app writes it: UTC, with the letter Z. */
export const instant = z.iso.datetime();

/** A point in time, or the text of one; a calendar day stands for its midnight in UTC. */
export const dateValue = z
  .union([z.date(), z.iso.date(), z.iso.datetime({ offset: true })])
  .transform((value) => new Date(value));

/** The pattern is loose on purpose: stored identifiers need not follow a UUID version. */
export const identifier = z
  .string()
  .regex(/^[\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12}$/i, 'Invalid UUID');
