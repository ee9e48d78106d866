/*
 * Holds the month on screen and the chosen day, and gathers the days to draw from one's own
 * calendar, a partner's, or both. useCalendar keeps the state and builds the grid, while
 * useDaysOfGrid takes the month, runs the queries over the whole grid and folds the answers into a
 * map by date. Two effects run beside that: one asks for the list of partners again after a
 * failure, the other loads the months next door.
 */
import {
  calendarDaysQuery,
  couldNotLoad,
  partnerCalendarQuery,
  useCalendarDays,
  usePartnerCalendar,
  usePartners,
  type CalendarDay,
} from '@ambrel/api-client';
import {
  getLeadingDates,
  getMonthDays,
  getTrailingDates,
  isSameMonth,
  monthOfDay,
  rangeOfGrid,
  shiftMonth,
  type Month,
} from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useState } from 'react';

import { useChosenDay } from '@/features/log';
import { useRole } from '@/session';
import { useToday } from '@/shell';

interface CalendarOptions {
  /** A partnership, or a virtual partner. Absent for her own calendar. */
  partnerId?: string;
  isVirtualPartner?: boolean;
  firstDayOfWeek?: number;
  /** Whose month it will be isn't known yet: its days show as loading. */
  isOpen?: boolean;
}

/** The month that is shown, what is known of its days, and the one that she has chosen. */
export function useCalendar({
  partnerId,
  isVirtualPartner = false,
  firstDayOfWeek,
  isOpen = false,
}: CalendarOptions = {}) {
  const todayStr = useToday();
  // Read once, on mount: a later change of todayStr does not move the month by itself.
  const [month, setMonth] = useState(() => monthOfDay(todayStr));
  const [selectedDate, selectDay] = useChosenDay<null>();

  const grid = useMemo(
    () => ({
      days: getMonthDays(month),
      leadingDates: getLeadingDates({ ...month, firstDayOfWeek }),
      trailingDates: getTrailingDates({ ...month, firstDayOfWeek }),
    }),
    [month, firstDayOfWeek],
  );
  const { daysByDate, isLoading, isError, refetch } = useDaysOfGrid({
    month,
    partnerId,
    isVirtualPartner,
    firstDayOfWeek,
    isOpen,
  });

  const showMonth = (shown: Month) => {
    setMonth(shown);
    // Leaving the current month clears the choice, and coming back chooses today. With today on 9
    // March, a step to April chooses nothing and the step back chooses 9 March again.
    selectDay(isSameMonth(shown, monthOfDay(todayStr)) ? todayStr : null);
  };
  const goToDay = useCallback(
    (day: string) => {
      setMonth(monthOfDay(day));
      selectDay(day);
    },
    [selectDay],
  );

  return {
    ...month,
    ...grid,
    todayStr,
    daysByDate,
    isVirtualPartner,
    isLoading,
    isError,
    refetch,
    selectedDate,
    selectedDay: selectedDate === null ? undefined : daysByDate.get(selectedDate),
    goToPrevMonth: () => showMonth(shiftMonth(month, -1)),
    goToNextMonth: () => showMonth(shiftMonth(month, 1)),
    selectDay,
    goToDay,
    resetToToday: () => goToDay(todayStr),
  };
}

interface GridOptions extends CalendarOptions {
  month: Month;
  isVirtualPartner: boolean;
}

/**
 * One shared array, so that the memo below sees the same input while a query has no data. A new []
 * on each render would rebuild the map each time.
 */
const NO_DAYS: CalendarDay[] = [];

function useDaysOfGrid({ month, partnerId, isVirtualPartner, firstDayOfWeek, isOpen }: GridOptions) {
  const { isMale } = useRole();
  // A virtual partner counts as not shown here: its id does not reach the partner query, and its
  // map of days stays empty.
  const isPartnerShown = partnerId !== undefined && !isVirtualPartner;
  // Just he gets his own marks laid over a partner's days, and for that both queries have to run.
  const isOverlay = isPartnerShown && isMale;

  const range = rangeOfGrid({ ...month, firstDayOfWeek });
  const own = useCalendarDays(range, { enabled: !isPartnerShown || isOverlay });
  const partnershipId = isPartnerShown ? partnerId : '';
  const partners = usePartnerCalendar({ partnershipId, ...range });
  useListAskedAgain(partners.errorUpdatedAt);
  useNeighboursFetched({ month, firstDayOfWeek, partnershipId });

  const ownDays = own.data ?? NO_DAYS;
  const partnersDays = partners.data ?? NO_DAYS;
  const daysByDate = useMemo(() => {
    if (isVirtualPartner || isOpen) return byDate(NO_DAYS);
    if (!isPartnerShown) return byDate(ownDays);
    return byDate(isOverlay ? withOwnMarks(partnersDays, ownDays) : partnersDays);
  }, [isVirtualPartner, isOpen, isPartnerShown, isOverlay, ownDays, partnersDays]);

  const shown = isPartnerShown ? partners : own;
  const { refetch: refetchOwn } = own;
  const { refetch: refetchPartners } = partners;
  const refetch = useCallback(async () => {
    await Promise.all([isPartnerShown && refetchPartners(), (!isPartnerShown || isOverlay) && refetchOwn()]);
  }, [isPartnerShown, isOverlay, refetchOwn, refetchPartners]);

  // With an overlay, loading lasts until both calendars are there, or his marks would pop in
  // later. A failure counts only while the map is empty, so days that are known already stay on
  // screen.
  return {
    daysByDate,
    isLoading: isOpen || shown.isLoading || (isOverlay && own.isLoading),
    isError: couldNotLoad(shown) && daysByDate.size === 0,
    refetch,
  };
}

/** A partner's calendar that is refused may mean that the link has ended: the list of partners knows. */
function useListAskedAgain(refusedAt: number) {
  const { refetch } = usePartners();
  useEffect(() => {
    // The time is 0 until a first failure. A further failure changes it, which runs the effect
    // again.
    if (refusedAt > 0) void refetch();
  }, [refusedAt, refetch]);
}

const byDate = (days: CalendarDay[]) => new Map(days.map((day) => [day.date, day]));

/** He sees her bleeding and temperatures, and marks for what he has logged himself. */
export function withOwnMarks(partnersDays: CalendarDay[], ownDays: CalendarDay[]): CalendarDay[] {
  const own = byDate(ownDays);
  return partnersDays.map((day) => {
    const mine = own.get(day.date);
    // The walk goes over her days, so a day that only he has is left out. Where he has logged, his
    // log takes the place of hers but for three fields, which come from her or become null. His
    // own temperature thus cannot pass for hers.
    if (!mine?.hasLog || !mine.log) return day;
    const { bleedingIntensity = null, temperature = null, wristTempDeviation = null } = day.log ?? {};
    return {
      ...day,
      hasLog: true,
      log: { ...mine.log, bleedingIntensity, temperature, wristTempDeviation },
    };
  });
}

const STANDSTILL_MS = 400;

/** Once she has stopped to look at a month, those beside it are fetched: the next swipe shows them at once. */
function useNeighboursFetched({
  month,
  firstDayOfWeek,
  partnershipId,
}: Pick<GridOptions, 'month' | 'firstDayOfWeek'> & { partnershipId: string }) {
  const cache = useQueryClient();
  useEffect(() => {
    // Leaving a month within 400 ms clears its timer, so leafing quickly through five months
    // fetches the neighbours of the last one alone.
    const timer = setTimeout(() => {
      for (const months of [1, -1]) {
        // Worked out like the range of the shown grid, with the same first day of the week, so
        // that a swipe asks for the very range fetched here.
        const range = rangeOfGrid({ ...shiftMonth(month, months), firstDayOfWeek });
        if (partnershipId) void cache.prefetchQuery(partnerCalendarQuery({ partnershipId, ...range }));
        else void cache.prefetchQuery(calendarDaysQuery(range));
      }
    }, STANDSTILL_MS);
    return () => clearTimeout(timer);
  }, [cache, month, firstDayOfWeek, partnershipId]);
}
