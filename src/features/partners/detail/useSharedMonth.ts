/*
 * Holds the calendar month that is on show for one partner, together with the day picked in it.
 * The shown month gives the list of days, whose first and last bound the query for logs, and the
 * logs are then looked up by date. Moving to another month changes that range and drops the picked
 * day.
 */
import { getHttpStatus, usePartnerLogs } from '@ambrel/api-client';
import { getMonthDays, getStartPadding, monthOfDay, shiftMonth } from '@ambrel/domain';
import { useState } from 'react';

import { useToday } from '@/shell';

/** Nothing shared, or no longer. Both make an empty month. */
const NOTHING_SHARED = [403, 404];

interface MonthOfPartner {
  partnershipId: string;
  enabled: boolean;
}

/** The days of a month that a partner shares. */
export function useSharedMonth({ partnershipId, enabled }: MonthOfPartner) {
  const todayStr = useToday();
  // Today is read for the start value only, so the calendar doesn't jump if the day changes while
  // she looks at another month.
  const [shown, setShown] = useState(() => monthOfDay(todayStr));
  const [selectedDate, setSelectedDate] = useState<string | null>(null);
  const days = getMonthDays(shown);
  const logs = usePartnerLogs({ partnershipId, startDate: days[0]!, endDate: days.at(-1)!, enabled });
  // Without data the map is empty, and the days still show.
  const logsByDate = new Map(logs.data?.map((log) => [log.date, log]));

  const goBy = (months: number) => {
    setShown(shiftMonth(shown, months));
    // The picked day belongs to the month she leaves.
    setSelectedDate(null);
  };
  // An error without a status counts as 0, which is not in the list, so it is reported as an
  // error.
  return {
    days,
    startPadding: getStartPadding(shown),
    todayStr,
    logsByDate,
    logsLoading: logs.isLoading,
    isError: logs.isError && !NOTHING_SHARED.includes(getHttpStatus(logs.error) ?? 0),
    refetch: logs.refetch,
    selectedDate,
    selectedLog: selectedDate === null ? undefined : logsByDate.get(selectedDate),
    // Pressing the picked day again clears it.
    selectDay: (day: string) => setSelectedDate(day === selectedDate ? null : day),
    goToPrevMonth: () => goBy(-1),
    goToNextMonth: () => goBy(1),
  };
}
