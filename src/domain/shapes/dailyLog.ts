/*
 * Checks what is recorded for a day and the query that lists such days. The small shapes for
 * symptoms, moods, sexual activity and test photos are nested as lists in the day's shape. The
 * shape for saving a day is derived from the one for creating it, so a new field or limit reaches
 * both.
 */
import { z } from 'zod';

import { BleedingIntensity } from '../enums/cycle';
import {
  CervicalMucus,
  CervixFirmness,
  CervixHeight,
  CervixOpenness,
  DataConfidence,
  FetalMovement,
  LogSource,
  Nausea,
  ProtectionType,
  Swelling,
  TestPhotoType,
} from '../enums/log';
import { PartnerType } from '../enums/partner';
import { calendarDay, identifier, text, whole, wholeFromText } from './fields';

export const dataConfidenceSchema = z.enum(DataConfidence);

/**
 * An entry with a type alone is complete; its severity becomes 5, the same default as a mood's
 * intensity.
 */
const symptom = z.object({ type: text({ min: 1 }), severity: whole(1, 10).default(5) });
const mood = z.object({ type: text({ min: 1 }), intensity: whole(1, 10).default(5) });

/**
 * An empty object passes and comes out with hadSex set to true.
 */
const sexualActivity = z.object({
  hadSex: z.boolean().default(true),
  activityType: text({ min: 1 }).optional(),
  protectionType: z.enum(ProtectionType).nullish(),
  orgasm: z.boolean().nullish(),
  partnerId: identifier.nullish(),
  partnerType: z.enum(PartnerType).nullish(),
});

const testPhoto = z.object({
  testType: z.enum(TestPhotoType),
  imageUrl: z.url(),
  lineIntensity: whole(0, 100).nullish(),
  notes: text({ max: 500 }).nullish(),
});

/**
 * Measures may be null or missing, but the lists may only be missing. No field has a default at
 * this level: the update shape would inherit it and fill in something the save did not name.
 * Ranges include both ends, so a temperature of 42 passes and 98.6 is refused; 1440 minutes are a
 * full day. Weight and weightKg are separate fields with different upper limits.
 */
export const createDailyLogSchema = z.object({
  date: calendarDay,
  bleedingIntensity: z.enum(BleedingIntensity).nullish(),
  temperature: z.number().min(35).max(42).nullish(),
  cervicalMucus: z.enum(CervicalMucus).nullish(),
  cervixHeight: z.enum(CervixHeight).nullish(),
  cervixFirmness: z.enum(CervixFirmness).nullish(),
  cervixOpenness: z.enum(CervixOpenness).nullish(),
  stressLevel: whole(1, 5).nullish(),
  stressTags: z.array(text({ min: 1 })).optional(),
  restingHeartRate: z.number().min(30).max(220).nullish(),
  hrv: z.number().min(0).max(300).nullish(),
  sleepMinutes: whole(0, 1440).nullish(),
  exerciseMinutes: whole(0, 1440).nullish(),
  steps: whole(0, 200_000).nullish(),
  waterMl: whole(0, 20_000).nullish(),
  weight: z.number().min(20).max(500).nullish(),
  weightKg: z.number().min(20).max(300).nullish(),
  bloodPressureSys: whole(50, 250).nullish(),
  bloodPressureDia: whole(30, 150).nullish(),
  swelling: z.enum(Swelling).nullish(),
  nausea: z.enum(Nausea).nullish(),
  fetalMovement: z.enum(FetalMovement).nullish(),
  notes: text({ max: 2000 }).nullish(),
  isPeriodStart: z.boolean().nullish(),
  noBleedingConfirmed: z.boolean().optional(),
  source: z.enum(LogSource).optional(),
  confidence: dataConfidenceSchema.optional(),
  symptoms: z.array(symptom).optional(),
  moods: z.array(mood).optional(),
  sexualActivities: z.array(sexualActivity).optional(),
  testPhotos: z.array(testPhoto).optional(),
  contraceptionIntake: z.object({ taken: z.boolean() }).nullish(),
});

/** The body of a day's save; the day itself stands in the path. */
export const updateDailyLogSchema = createDailyLogSchema.omit({ date: true }).partial();

/**
 * Either day may be missing, and their order is not checked. The limit applies even when it is not
 * given, as 30.
 */
export const dailyLogQuerySchema = z.object({
  startDate: calendarDay.optional(),
  endDate: calendarDay.optional(),
  limit: wholeFromText(1, 100).default(30),
});
