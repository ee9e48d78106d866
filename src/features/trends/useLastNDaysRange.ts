import type { DayRange } from '@ambrel/api-client';
import { addToDay } from '@ambrel/domain';

import { useToday } from '@/shell';

/** Today and so many days before it. Moves on at midnight. */
export function useLastNDaysRange(days: number): DayRange {
  const today = useToday();
  return { startDate: addToDay(today, -days), endDate: today };
}
