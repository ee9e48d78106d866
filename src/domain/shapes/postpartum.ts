import { z } from 'zod';

import { Gender } from '../enums/account';
import { EPDS_MAX_SCORE_PER_QUESTION, EPDS_QUESTION_COUNT } from '../moodQuestionnaire';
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

/** The chosen options, in the order of the questions. What they score is worked out from them later. */
export const moodCheckSubmitSchema = z.object({
  answers: z.array(whole(0, EPDS_MAX_SCORE_PER_QUESTION)).length(EPDS_QUESTION_COUNT),
});

export const confirmPeriodReturnSchema = z.object({ bleedingDate: calendarDay.optional() });
