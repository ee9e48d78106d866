import { z } from 'zod';

import { PregnancyOutcome } from '../enums/pregnancy';
import { calendarDay, text, whole, wholeFromText } from './fields';

/** A pregnancy is dated by its due date, by the first day of the last period, or by the service alone. */
export const createPregnancySchema = z.object({
  dueDate: calendarDay.optional(),
  lmpDate: calendarDay.optional(),
});
export const updatePregnancySchema = z.object({ dueDate: calendarDay.optional() });
export const endPregnancySchema = z.object({ outcome: z.enum(PregnancyOutcome) });

export const kickCounterStartSchema = z.object({
  targetCount: whole(1, 100).optional(),
  targetMinutes: whole(1, 480).optional(),
});

/** The text fields beside the photo in the upload's form. */
export const bumpPhotoUploadSchema = z.object({
  week: wholeFromText(1, 42),
  caption: text({ max: 500 }).optional(),
});
