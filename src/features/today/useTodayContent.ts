import {
  prefetchLogData,
  useActiveContraceptionMethod,
  useCalendarDays,
  useCurrentCycle,
  useCurrentPrediction,
  useDailyLog,
} from '@ambrel/api-client';
import { addToDay, getCycleDay, shouldHideFertileWindow } from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useRole } from '@/session';
import { useToday } from '@/shell';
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

  // Until the service has said in which phase she is, the count of days tells whether there will be something to ask.
  const countedDay =
    days.isLoading && currentCycle
      ? getCycleDay({ cycle: { cycleStartDate: currentCycle.startDate }, date: today })
      : null;
  const { dayOfCycle, daysToPeriod, isPeriodDue, isPeriodUnconfirmed, hasBledYesterday } = cycleStanding({
    today,
    cycle: currentCycle,
    prediction: currentPrediction,
    calendarDay: todayCalendarDay ?? countedDay ?? null,
    log: todayLog,
    yesterdayLog: yesterdayLog.data ?? null,
  });

  // Once there is something to see, it stays: through a failed refresh, and while the log of a new day is fetched.
  const [isShown, setIsShown] = useState(false);
  const isComplete = cycle.data !== undefined && log.data !== undefined;
  if (isComplete && !isShown) setIsShown(true);
  const core = isShown ? [cycle] : [cycle, log];

  const hideFertileWindow = shouldHideFertileWindow({ methodType: method.data?.type });
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [dismissedOn, setDismissedOn] = useState<string | null>(null); // tomorrow the question is a new one
  const asksAboutPeriod = isPeriodUnconfirmed && dismissedOn !== today;
  const isPeriodCheckLoading = asksAboutPeriod && [log, yesterdayLog, days].some((query) => query.isLoading);

  useWidgetUpdate({
    today,
    hasCycle: tracksCycle && cycle.data !== null && prediction.data !== null,
    dayOfCycle,
    phase: todayCalendarDay?.phase,
    ovulates: !hideFertileWindow,
    daysToPeriod,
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
    showStartCycleButton: tracksCycle && isPeriodDue,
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
    isLoading: tracksCycle && core.some((query) => query.isLoading),
    isError: tracksCycle && core.some((query) => query.isLoadingError),
    refetch: async () => {
      if (tracksCycle) await Promise.all([cycle.refetch(), log.refetch()]);
    },
  };
}
