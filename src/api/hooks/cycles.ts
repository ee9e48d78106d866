import type { BleedingIntensity, CyclePhase, CycleStatus, PregnancyRisk, SignalType } from '@ambrel/domain';
import { queryOptions, useQuery } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { path } from '../path';
import { CALENDAR_KEY, CURRENT_CYCLE_KEY, CURRENT_PREDICTION_KEY, CYCLES_KEY } from '../queryKeys';
import { read } from '../read';

export interface Cycle {
  id: string;
  /** The first day of bleeding. */
  startDate: string;
  /** Null while the cycle runs. */
  length: number | null;
  status: CycleStatus;
}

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

export interface DayRange {
  startDate: string;
  endDate: string;
}

export const currentCycleQuery = queryOptions({
  queryKey: CURRENT_CYCLE_KEY,
  queryFn: () => read<Cycle | null>('/cycles/current'),
});

export const currentPredictionQuery = queryOptions({
  queryKey: CURRENT_PREDICTION_KEY,
  queryFn: () => read<CyclePrediction | null>('/predictions/current'),
});

export const useCycles = () => useQuery({ queryKey: CYCLES_KEY, queryFn: () => read<Cycle[]>('/cycles') });

export const useCycle = (id: string) =>
  useQuery({
    queryKey: [...CYCLES_KEY, id],
    queryFn: () => read<Cycle>(path`/cycles/${id}`),
    enabled: id !== '',
  });

export const useCurrentCycle = ({ enabled = true } = {}) => useQuery({ ...currentCycleQuery, enabled });

export const useCurrentPrediction = ({ enabled = true } = {}) =>
  useQuery({ ...currentPredictionQuery, enabled });

export const calendarDaysQuery = ({ startDate, endDate }: DayRange) =>
  queryOptions({
    queryKey: [...CALENDAR_KEY, startDate, endDate],
    queryFn: () => read<CalendarDay[]>('/calendar', { startDate, endDate }),
  });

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
