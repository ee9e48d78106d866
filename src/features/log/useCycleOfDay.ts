import {
  useActiveContraceptionMethod,
  useCalendarDays,
  useCurrentPrediction,
  type CalendarDay,
  type CyclePrediction,
} from '@ambrel/api-client';
import { DAILY_INTAKE_METHODS } from '@ambrel/domain';
import type { UseQueryResult } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

/** The form can be filled in without these answers, so slow ones don't keep her from it. */
const MAX_WAIT_MS = 2000;

/** What her cycle and her contraception say about a day. They settle what the form asks first. */
export interface CycleOfDay {
  calendarDay?: CalendarDay;
  prediction?: CyclePrediction | null;
  hasDailyContraception: boolean;
}

export const useCalendarDay = (date: string) => useCalendarDays({ startDate: date, endDate: date });

/**
 * Null until the answers are here, and the same from then on for as long as the day is open: an answer that comes late,
 * or changes with what she saves, would move the fields under her thumb.
 */
export function useCycleOfDay(date: string): CycleOfDay | null {
  const calendar = useCalendarDay(date);
  const prediction = useCurrentPrediction();
  const method = useActiveContraceptionMethod();
  const [cycleOfDay, setCycleOfDay] = useState<CycleOfDay | null>(null);

  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    if (cycleOfDay) return; // the form must not be drawn again for nothing, while she types
    const timer = setTimeout(() => setHasWaited(true), MAX_WAIT_MS);
    return () => clearTimeout(timer);
  }, [cycleOfDay]);

  const isUpToDate = [calendar, prediction, method].every(isSettled);
  if (!cycleOfDay && (isUpToDate || hasWaited))
    setCycleOfDay({
      calendarDay: calendar.data?.[0],
      prediction: prediction.data,
      hasDailyContraception: Boolean(method.data && DAILY_INTAKE_METHODS.includes(method.data.type)),
    });
  return cycleOfDay;
}

/** Without a connection the last answer has to do, and needs no second try. */
const isSettled = ({ data, isFetching, failureCount }: UseQueryResult) =>
  !isFetching || (data !== undefined && failureCount > 0);
