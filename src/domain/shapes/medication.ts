/*
 * Checks the requests about medications, their schedules and the record of each intake.
 */
import { z } from 'zod';

import {
  IntakeStatus,
  MedicationCategory,
  MedicationSubcategory,
  ScheduleType,
  Weekday,
} from '../enums/medication';
import { calendarDay, dayRange, instant, reminderTime, text, whole } from './fields';

/**
 * The type picks the one branch that is checked, so a new schedule type is refused until it has a
 * branch here. A cycle of 21 days on and 7 off passes; daysOff may be 0, but daysOn may not.
 */
export const medicationScheduleSchema = z.discriminatedUnion('type', [
  z.object({ type: z.literal(ScheduleType.DAILY) }),
  z.object({ type: z.literal(ScheduleType.DAILY_AT_TIME), times: z.array(reminderTime).min(1) }),
  z.object({ type: z.literal(ScheduleType.WEEKDAYS), days: z.array(z.enum(Weekday)).min(1) }),
  z.object({ type: z.literal(ScheduleType.CYCLE_BASED), daysOn: whole(1), daysOff: whole(0) }),
  z.object({ type: z.literal(ScheduleType.X_PER_DAY), count: whole(1) }),
  z.object({ type: z.literal(ScheduleType.AS_NEEDED) }),
  z.object({ type: z.literal(ScheduleType.RECURRING_INTERVAL), intervalDays: whole(1) }),
]);

export const createMedicationSchema = z.object({
  name: text({ min: 1, max: 200 }),
  category: z.enum(MedicationCategory),
  subcategory: z.enum(MedicationSubcategory),
  schedule: medicationScheduleSchema,
  startDate: calendarDay.optional(),
  endDate: calendarDay.optional(),
  product: text({ max: 200 }).optional(),
  dosage: text({ max: 200 }).optional(),
});

/**
 * For endDate, product and dosage, null and a missing key both pass and stay distinct in the
 * result. Category, subcategory and startDate are not part of the shape, so they are stripped.
 */
export const updateMedicationSchema = z.object({
  name: text({ min: 1, max: 200 }).optional(),
  schedule: medicationScheduleSchema.optional(),
  endDate: calendarDay.nullish(),
  isActive: z.boolean().optional(),
  product: text({ max: 200 }).nullish(),
  dosage: text({ max: 200 }).nullish(),
});

export const logIntakeSchema = z.object({
  date: calendarDay,
  status: z.enum(IntakeStatus),
  scheduledTime: reminderTime.optional(),
  takenAt: instant.optional(),
});

export const updateIntakeSchema = z.object({ status: z.enum(IntakeStatus), takenAt: instant.nullish() });
/**
 * One status covers the whole range. The order of the two days is not checked.
 */
export const backfillIntakesSchema = dayRange.extend({ status: z.enum(IntakeStatus) });
export const intakesQuerySchema = dayRange;
