/*
 * Checks the requests about contraception: methods, daily intakes, emergency use and events.
 */
import { z } from 'zod';

import { ContraceptionEventType, ContraceptionMethodType } from '../enums/contraception';
import { calendarDay, dayRange, instant, reminderTime, text } from './fields';

const notes = text({ max: 500 }).nullish();

/**
 * Apart from type and startDate, each field may be null or missing. The update shape drops those
 * two, so it accepts an empty body without partial().
 */
export const createContraceptionMethodSchema = z.object({
  type: z.enum(ContraceptionMethodType),
  product: text({ max: 200 }).nullish(),
  startDate: calendarDay,
  reminderTime: reminderTime.nullish(),
  expiryDate: calendarDay.nullish(),
  notes,
});

/** A method keeps its type and its first day. */
export const updateContraceptionMethodSchema = createContraceptionMethodSchema.omit({
  type: true,
  startDate: true,
});

export const recordIntakeSchema = z.object({ date: calendarDay, taken: z.boolean() });
export const intakeQuerySchema = dayRange;

export const logEmergencyContraceptionSchema = z.object({
  type: text({ min: 1, max: 200 }),
  takenAt: instant.optional(),
  notes,
});

export const createContraceptionEventSchema = z.object({
  type: z.enum(ContraceptionEventType),
  occurredAt: instant,
  notes,
});

/**
 * Either end may be missing here, while the intake query needs both.
 */
export const contraceptionEventQuerySchema = dayRange.partial();
