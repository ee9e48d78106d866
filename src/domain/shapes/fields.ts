import { z } from 'zod';

// The kinds of field that the request shapes are made of.

/**
 * Text whose limits count UTF-16 code units, as the service does; the validator's own limits count whole characters,
 * so that a note full of emoji would pass here and be refused there.
 */
export function text({ min = 0, max = Infinity }: { min?: number; max?: number } = {}) {
  return z.string().check((field) => {
    const { value, issues } = field;
    const limit = { origin: 'string', inclusive: true, input: value } as const;
    if (value.length < min) issues.push({ ...limit, code: 'too_small', minimum: min });
    if (value.length > max) issues.push({ ...limit, code: 'too_big', maximum: max });
  });
}

/** A whole number in a range, both ends included. */
export const whole = (min: number, max: number) => z.int().min(min).max(max);

/** Year, month and day as text. Only the form is checked, not whether the day exists. */
export const calendarDay = z.string().regex(/^\d{4}-\d{2}-\d{2}$/);

/** The pattern is loose on purpose: stored identifiers need not follow a UUID version. */
export const identifier = z
  .string()
  .regex(/^[\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12}$/i, 'Invalid UUID');
