import { useCalendarDays } from '@ambrel/api-client';
import { useMemo } from 'react';

import { useLastNDaysRange } from '../useLastNDaysRange';
import { temperatureCurve } from './temperatureCurve';

export function useBbtChartCard() {
  const { data: days, isLoading } = useCalendarDays(useLastNDaysRange(35));
  const curve = useMemo(() => temperatureCurve(days ?? []), [days]);
  return { curve, isLoading };
}
