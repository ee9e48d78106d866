/*
 * Describes predictions in two forms: the stored one of a cycle, which holds calendar days, and
 * the result of one computation, whose days pass through `dateValue` and come out as dates. Both
 * use the same signal types and the same scale of confidence, so a change to either reaches both
 * forms.
 */
import { z } from 'zod';

import { FactorCategory, FactorSource, PredictionFactorType, SignalType } from '../enums/prediction';
import { calendarDay, dateValue, identifier, text, whole } from './fields';

export const predictionFactorTypeSchema = z.enum(PredictionFactorType);
export const factorCategorySchema = z.enum(FactorCategory);
export const factorSourceSchema = z.enum(FactorSource);
export const signalTypeSchema = z.enum(SignalType);

/**
 * A fraction with both ends allowed: 0.8 passes and 80 is refused, so a percentage must be divided
 * by 100 first.
 */
const share = z.number().min(0).max(1);

/** The stored prediction of one cycle. */
export const cyclePredictionSchema = z.object({
  id: identifier,
  cycleId: identifier.nullable(),
  predictedStart: calendarDay,
  predictedEnd: calendarDay,
  fertileStart: calendarDay.nullable(),
  fertileEnd: calendarDay.nullable(),
  ovulationDate: calendarDay.nullable(),
  predictedLength: whole(1, 100),
  confidence: share,
  bayesianConfidence: share.nullable(),
  signalSources: z.array(signalTypeSchema).nullable(),
  createdAt: dateValue,
});

/** What one computation of a prediction came to. */
export const predictionResultSchema = z.object({
  predictedCycleLength: whole(1, 100),
  predictedPeriodLength: whole(1, 30),
  confidence: share,
  nextPeriodStart: dateValue,
  fertileWindowStart: dateValue.nullable(),
  fertileWindowEnd: dateValue.nullable(),
  ovulationDate: dateValue.nullable(),
  signalSources: z.array(signalTypeSchema),
  factors: z.array(z.object({ factor: text(), effectiveWeight: z.number() })),
});
