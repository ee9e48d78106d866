import { z } from 'zod';

import { Gender } from '../enums/account';
import { calendarDay, identifier, text, whole } from './fields';

export const createBabySchema = z.object({
  name: text({ max: 100 }).optional(),
  birthDate: calendarDay,
  birthWeightG: whole(200, 10_000).optional(),
  birthLengthCm: z.number().min(10).max(70).optional(),
  gender: z.enum(Gender).optional(),
  pregnancyId: identifier.optional(),
});

/** A baby keeps the day of its birth and its pregnancy. */
export const updateBabySchema = createBabySchema.omit({ birthDate: true, pregnancyId: true });

/** The chosen options of the ten questions, in their order. */
export const moodCheckSubmitSchema = z.object({ answers: z.array(whole(0, 3)).length(10) });

export const confirmPeriodReturnSchema = z.object({ bleedingDate: calendarDay.optional() });
