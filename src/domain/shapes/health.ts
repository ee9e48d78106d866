/*
 * Checks the exchange of readings with a phone's health data: the samples sent, the direction
 * chosen for each kind and the state of the last exchange. A chosen direction must be a known one,
 * while a reported state takes any text there.
 */
import { z } from 'zod';

import { HealthPlatform, HealthSampleType, HealthSyncDirection } from '../enums/health';
import { calendarDay, instant, text } from './fields';

export const healthSampleTypeSchema = z.enum(HealthSampleType);
export const healthPlatformSchema = z.enum(HealthPlatform);

/** One reading from the phone's health data. */
export const healthSampleSchema = z.object({
  type: healthSampleTypeSchema,
  date: calendarDay,
  value: z.union([z.number(), z.string()]),
  unit: text({ max: 50 }),
  sourceApp: text({ max: 100 }).optional(),
  timestamp: instant,
});

/**
 * One bad sample fails the whole payload, and so does an empty list.
 */
export const healthSyncPayloadSchema = z.object({
  platform: healthPlatformSchema,
  samples: z.array(healthSampleSchema).min(1).max(1000),
});

export const updateSyncDirectionsSchema = z.object({
  preferences: z
    .array(z.object({ sampleType: healthSampleTypeSchema, direction: z.enum(HealthSyncDirection) }))
    .min(1)
    .max(20),
});

/** The last exchange of one kind of reading. */
export const healthSyncStateSchema = z.object({
  sampleType: healthSampleTypeSchema,
  direction: text(),
  lastSyncAt: instant,
  platform: healthPlatformSchema,
});
