/*
 * Checks the answers of the first setup as one object. Only `gender` is required, so a user may
 * leave out the rest. Lengths and list sizes are bounded here, but the days are not compared with
 * each other.
 */
import { z } from 'zod';

import { Gender, UserGoal } from '../enums/account';
import { ContraceptionMethodType } from '../enums/contraception';
import { MedicalCondition } from '../enums/health';
import { NotificationType } from '../enums/notifications';
import { AppMode } from '../enums/settings';
import { calendarDay, instant, text, whole } from './fields';

/**
 * A past period may come without its length; if given, it is a whole number between 1 and 15.
 */
export const pastCycleSchema = z.object({ startDate: calendarDay, periodLength: whole(1, 15).optional() });

/** All that she told at the start. The newest period is `lastPeriodStart`; `pastCycles` are those before it. */
export const onboardingCompleteSchema = z.object({
  gender: z.enum(Gender),
  goal: z.enum(UserGoal).optional(),
  lastPeriodStart: calendarDay.optional(),
  typicalCycleLength: whole(15, 60).optional(),
  typicalPeriodLength: whole(1, 15).optional(),
  pastCycles: z.array(pastCycleSchema).max(3).optional(),
  medicalConditions: z.array(z.enum(MedicalCondition)).optional(),
  currentContraception: z.enum(ContraceptionMethodType).optional(),
  hormonalProduct: text({ max: 200 }).optional(),
  birthDate: instant.nullish(),
  bleedingDays: z.array(calendarDay).max(200).optional(),
  mutedNotificationTypes: z.array(z.enum(NotificationType)).optional(),
  appMode: z.enum(AppMode).optional(),
});
