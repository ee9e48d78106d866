import {
  prefetchLogData,
  useActiveContraceptionMethod,
  useCalendarDays,
  useCurrentCycle,
  useCurrentPrediction,
  useDailyLog,
} from '@ambrel/api-client';
import { addToDay, daysFrom, getCycleDay, shouldHideFertileWindow } from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useLastTime } from '@/platform/lastTime';
import { useRole } from '@/session';
import { useToday } from '@/shell';
import { useWait } from '@/ui';
import { cycleStanding } from './cycle/cycleStanding';
import { useWidgetUpdate } from './useWidgetUpdate';

/** Who she is, where she is today, and what the Today tab asks her. Only who tracks a cycle loads cycle records. */
export function useTodayContent() {
  const router = useRouter();
  const cache = useQueryClient();
  const today = useToday();
  const role = useRole();
  const { isMale, isFemaleNotPregnant: tracksCycle } = role;

  const method = useActiveContraceptionMethod();
  const log = useDailyLog(today, { enabled: !isMale });
  const yesterdayLog = useDailyLog(addToDay(today, -1), { enabled: tracksCycle });
  const cycle = useCurrentCycle({ enabled: tracksCycle });
  const prediction = useCurrentPrediction({ enabled: tracksCycle });
  const days = useCalendarDays({ startDate: today, endDate: today }, { enabled: tracksCycle });

  const currentCycle = (tracksCycle && cycle.data) || null;
  const currentPrediction = (tracksCycle && prediction.data) || null;
  const todayCalendarDay = (tracksCycle && days.data?.[0]) || null;
  const todayLog = (!isMale && log.data) || null;

  // Until the service has said where she is in her cycle, the days counted from its start tell what there will be to ask.
  const { isUndecided, lastStart } = useLastCycle(tracksCycle ? cycle : null);
  const startDate = currentCycle?.startDate ?? lastStart;
  const expectedStart = useLastDay('next period', prediction.data && prediction.data.predictedStart);
  const countedDay =
    days.isLoading && startDate ? getCycleDay({ cycle: { cycleStartDate: startDate }, date: today }) : null;
  const { dayOfCycle, daysToPeriod, isPeriodDue, isPeriodUnconfirmed, hasBledYesterday } = cycleStanding({
    today,
    cycle: startDate ? { startDate } : null,
    prediction:
      currentPrediction ?? (prediction.isLoading && expectedStart ? { predictedStart: expectedStart } : null),
    calendarDay: todayCalendarDay ?? countedDay ?? null,
    log: todayLog,
    yesterdayLog: yesterdayLog.data ?? null,
  });

  const hideFertileWindow = shouldHideFertileWindow({ methodType: method.data?.type });
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [dismissedOn, setDismissedOn] = useState<string | null>(null); // tomorrow the question is a new one
  const asksAboutPeriod = isPeriodUnconfirmed && dismissedOn !== today;
  const isPeriodCheckLoading =
    asksAboutPeriod && [cycle, log, yesterdayLog, days].some((query) => query.isLoading);

  useWidgetUpdate({
    today,
    hasCycle: tracksCycle && cycle.data !== null && prediction.data !== null,
    dayOfCycle: currentCycle && dayOfCycle,
    phase: todayCalendarDay?.phase,
    ovulates: !hideFertileWindow,
    daysToPeriod: currentPrediction && daysToPeriod,
  });

  return {
    ...role,
    currentCycle,
    todayLog,
    dayOfCycle,
    prediction: currentPrediction,
    isPredictionLoading: tracksCycle && prediction.isLoading,
    hideFertileWindow,
    todayCalendarDay,
    showStartCycleButton: tracksCycle && (cycle.data !== undefined || !!lastStart) && isPeriodDue,
    /** Until then another device may have started the cycle, and she would start it once more. */
    isStartCycleLoading: cycle.isLoading || prediction.isLoading,
    showPeriodCheck:
      asksAboutPeriod && !isPeriodCheckLoading && log.data !== undefined && yesterdayLog.data !== undefined,
    isPeriodCheckLoading,
    hasBledYesterday,
    handleDismissPeriodCheck: () => setDismissedOn(today),
    showStartCycleModal: isSheetOpen,
    handleOpenStartCycleModal: () => setIsSheetOpen(true),
    handleCloseStartCycleModal: () => setIsSheetOpen(false),
    handleLogToday: () => {
      prefetchLogData(cache);
      router.push('/(app)/log');
    },
    isCycleLoading: tracksCycle && cycle.isLoading,
    hasNoCycle: tracksCycle && cycle.data === null,
    isLoading: isUndecided,
    hasFailed: tracksCycle && (cycle.isLoadingError || log.isLoadingError),
    refetch: () => void Promise.all([cycle.refetch(), log.refetch()]),
  };
}

/**
 * Whether she has a cycle decides what there is to see. Until the service has said so, what was true last time holds, and
 * without a last time the rest waits a moment.
 */
function useLastCycle(cycle: Pick<ReturnType<typeof useCurrentCycle>, 'data' | 'isLoading'> | null) {
  const { data, isLoading = false } = cycle ?? {};
  const lastStart = useLastDay('start of her cycle', data && data.startDate);
  const isWaiting = useWait(isLoading);
  return {
    isUndecided: isLoading && (lastStart === undefined ? isWaiting : lastStart === null),
    lastStart: isLoading ? lastStart : null,
  };
}

const FIRST_DAY = '1970-01-01';

/** A day as it is or, until that is known, as it was last time. Null when there was none. */
function useLastDay(name: string, now: string | null | undefined): string | null | undefined {
  const days = useLastTime(name, now === undefined ? undefined : now === null ? 0 : daysFrom(FIRST_DAY, now));
  return days === undefined ? undefined : days === 0 ? null : addToDay(FIRST_DAY, days);
}
