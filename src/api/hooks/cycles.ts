/*
 * Reads cycles, predictions and calendar days from the service and lets her enter the start of a
 * cycle. Each answer to a query passes through a record reader on its way into the cache, so
 * screens get the declared shapes with the fallbacks filled in. The current cycle, the current
 * prediction and the calendar are query options that the hooks spread, which keeps key and fetch
 * together for whoever else uses the cache. The write goes through useChange under the name 'day',
 * the same as changes to a daily log.
 */
import { BleedingIntensity, CyclePhase, CycleStatus, PregnancyRisk, SignalType } from '@ambrel/domain';
import { queryOptions, useQuery } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { path } from '../path';
import { CALENDAR_KEY, CURRENT_CYCLE_KEY, CURRENT_PREDICTION_KEY, CYCLES_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, day, flag, list, needed, number, oneOf, or, record, text } from '../records';

export interface Cycle {
  id: string;
  /** The first day of bleeding. */
  startDate: string;
  /** Null while the cycle runs, but the current cycle comes with her average. */
  length: number | null;
  status: CycleStatus;
}

/**
 * The id and the start are needed, while a status that CycleStatus does not know is read as
 * SKIPPED. The length has no fallback and may be null, which callers must expect for a running
 * cycle.
 */
export const asCycle = record<Cycle>({
  id: needed(text),
  startDate: needed(day),
  length: number,
  status: or(oneOf(CycleStatus), CycleStatus.SKIPPED),
});

export interface CyclePrediction {
  id: string;
  cycleId: string | null;
  /** First and last day of the next period. */
  predictedStart: string;
  predictedEnd: string;
  fertileStart: string | null;
  fertileEnd: string | null;
  ovulationDate: string | null;
  predictedLength: number;
  /** From 0 to 1. */
  confidence: number;
  bayesianConfidence: number | null;
  /** Which signs of the body went into it. */
  signalSources: SignalType[] | null;
  createdAt: string;
}

/**
 * Only the days of the next period and the predicted length are needed. The fertile days and the
 * ovulation may be null, so a screen has to cope with a prediction without them. A missing
 * confidence counts as 0, the least sure.
 */
export const asPrediction = record<CyclePrediction>({
  id: or(text, ''),
  cycleId: text,
  predictedStart: needed(day),
  predictedEnd: needed(day),
  fertileStart: day,
  fertileEnd: day,
  ovulationDate: day,
  predictedLength: needed(number),
  confidence: or(number, 0),
  bayesianConfidence: number,
  signalSources: list(oneOf(SignalType)),
  createdAt: or(text, ''),
});

export interface CalendarLogSummary {
  bleedingIntensity: BleedingIntensity | null;
  temperature: number | null;
  /** As imported from the phone's health data, in °C off the usual value. */
  wristTempDeviation: number | null;
  hasMoods: boolean;
  hasSymptoms: boolean;
  hasSexualActivity: boolean;
  hasTestPhotos: boolean;
  hasContraceptionIntake: boolean;
  noBleedingConfirmed: boolean;
}

export interface CalendarDay {
  date: string;
  dayOfCycle: number | null;
  /** Confirmed or predicted. MENSTRUAL on a day without a log is a predicted period day. */
  phase: CyclePhase | null;
  isFertile: boolean;
  isOvulation: boolean;
  isPeriodStart: boolean;
  pregnancyRisk: PregnancyRisk | null;
  /** How sure the service is of the phase, from 0 to 1. */
  confidence: number;
  hasLog: boolean;
  log: CalendarLogSummary | null;
  cycleId: string | null;
  pregnancyWeek?: number | null;
  trimester?: 1 | 2 | 3 | null;
}

/**
 * The bleeding goes through anyOf, as in the daily log, because it is her own entry and is kept
 * even where the app has no name for it. Phase, risk and trimester go through oneOf, which is
 * limited to the listed values.
 */
export const asCalendarDay = record<CalendarDay>({
  date: needed(day),
  dayOfCycle: number,
  phase: oneOf(CyclePhase),
  isFertile: flag,
  isOvulation: flag,
  isPeriodStart: flag,
  pregnancyRisk: oneOf(PregnancyRisk),
  confidence: or(number, 0),
  hasLog: flag,
  log: record<CalendarLogSummary>({
    bleedingIntensity: anyOf(BleedingIntensity),
    temperature: number,
    wristTempDeviation: number,
    hasMoods: flag,
    hasSymptoms: flag,
    hasSexualActivity: flag,
    hasTestPhotos: flag,
    hasContraceptionIntake: flag,
    noBleedingConfirmed: flag,
  }),
  cycleId: text,
  pregnancyWeek: number,
  trimester: oneOf([1, 2, 3]),
});

export interface DayRange {
  startDate: string;
  endDate: string;
}

export const currentCycleQuery = queryOptions({
  queryKey: CURRENT_CYCLE_KEY,
  queryFn: () => read('/cycles/current', asCycle),
});

export const currentPredictionQuery = queryOptions({
  queryKey: CURRENT_PREDICTION_KEY,
  queryFn: () => read('/predictions/current', asPrediction),
});

export const useCycles = () =>
  useQuery({ queryKey: CYCLES_KEY, queryFn: () => read('/cycles', list(asCycle)) });

/**
 * The id extends CYCLES_KEY, so an invalidation by that prefix reaches the single cycles too. An
 * empty id holds the query back, since the path would name no cycle.
 */
export const useCycle = (id: string) =>
  useQuery({
    queryKey: [...CYCLES_KEY, id],
    queryFn: () => read(path`/cycles/${id}`, needed(asCycle)),
    enabled: id !== '',
  });

/**
 * `enabled` comes after the spread, so the caller's value is the one that counts.
 */
export const useCurrentCycle = ({ enabled = true } = {}) => useQuery({ ...currentCycleQuery, enabled });

export const useCurrentPrediction = ({ enabled = true } = {}) =>
  useQuery({ ...currentPredictionQuery, enabled });

/**
 * Both ends are part of the key, so each range is an entry of its own: 1 to 31 March and 1 to 15
 * March are fetched separately although their days overlap.
 */
export const calendarDaysQuery = ({ startDate, endDate }: DayRange) =>
  queryOptions({
    queryKey: [...CALENDAR_KEY, startDate, endDate],
    queryFn: () => read('/calendar', list(asCalendarDay), { startDate, endDate }),
  });

/**
 * An empty start or end keeps the request from going out, even when the caller passes `enabled` as
 * true.
 */
export const useCalendarDays = (range: DayRange, { enabled = true } = {}) =>
  useQuery({
    ...calendarDaysQuery(range),
    enabled: enabled && range.startDate !== '' && range.endDate !== '',
  });

/** The service writes the start into the log of its day. */
export const useCreateCycle = () =>
  useChange(
    'day',
    async (body: { startDate: string; notes?: string | null }) =>
      (await apiClient.post<Cycle>('/cycles', body)).data,
  );
