/*
 * Turns the calendar of today and the 35 days before it into a temperature curve, null until three
 * temperatures are in.
 */
import { useCalendarDays } from '@ambrel/api-client';
import { useMemo } from 'react';

import { cardState } from '../cardState';
import { useLastNDaysRange } from '../useLastNDaysRange';
import { temperatureCurve } from './temperatureCurve';

export function useBbtChartCard() {
  const days = useCalendarDays(useLastNDaysRange(35));
  const curve = useMemo(() => temperatureCurve(days.data ?? []), [days.data]);
  return { curve, state: cardState(days) };
}
