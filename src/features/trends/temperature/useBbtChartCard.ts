import { useCalendarDays } from '@ambrel/api-client';
import { useMemo } from 'react';

import { useLastNDaysRange } from '../useLastNDaysRange';
import { temperatureCurve } from './temperatureCurve';

export function useBbtChartCard() {
  const { startDate, endDate } = useLastNDaysRange(35);
  const { data: days, isLoading } = useCalendarDays({ startDate, endDate });
  const curve = useMemo(() => temperatureCurve(days ?? []), [days]);
  return { curve, isLoading };
}
