import {
  useActiveContraceptionMethod,
  useCalendarDays,
  useCurrentPrediction,
  type CalendarDay,
  type CyclePrediction,
} from '@ambrel/api-client';
import { DAILY_INTAKE_METHODS } from '@ambrel/domain';
import { useState } from 'react';
import { useStore } from 'zustand';

import { useLogFormStore } from './form/LogFormContext';
import { isSaved } from './form/logFormStore';

/** What her cycle and her contraception say about a day. They settle what the form asks first. */
interface CycleOfDay {
  calendarDay?: CalendarDay;
  prediction?: CyclePrediction | null;
  hasDailyContraception: boolean;
}

/** The records behind it. */
export const useCycleRecords = (date: string) => ({
  calendar: useCalendarDays({ startDate: date, endDate: date }),
  prediction: useCurrentPrediction(),
  method: useActiveContraceptionMethod(),
});

/**
 * Stays the same while she writes: an answer that comes late would move the fields under her thumb. A save brings it up to date,
 * and so does a deletion.
 */
export function useCycleOfDay(): CycleOfDay {
  const store = useLogFormStore();
  const save = useStore(store, (state) =>
    isSaved(state) ? state.savedChanges : state.isLogged ? null : 'no log',
  );
  const { calendar, prediction, method } = useCycleRecords(store.date);
  const now = (): CycleOfDay => ({
    calendarDay: calendar.data?.[0],
    prediction: prediction.data,
    hasDailyContraception: Boolean(method.data && DAILY_INTAKE_METHODS.includes(method.data.type)),
  });

  const [shown, setShown] = useState(() => ({ save, cycleOfDay: now() }));
  const isUpToDate = [calendar, prediction, method].every(({ isFetching }) => !isFetching);
  if (save !== null && save !== shown.save && isUpToDate) setShown({ save, cycleOfDay: now() });
  return shown.cycleOfDay;
}
