import {
  prefetchLogData,
  useActiveContraceptionMethod,
  useCalendarDays,
  useCurrentCycle,
  useCurrentPrediction,
  useDailyLog,
  type Cycle,
} from '@ambrel/api-client';
import {
  addToDay,
  daysFrom,
  DEFAULT_CYCLE_LENGTH,
  getCycleDay,
  shouldHideFertileWindow,
} from '@ambrel/domain';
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

  // Until the service has said everything, her cycle of last time tells which cards have a place. None of it is shown, and she
  // is asked nothing: a new one may have begun since, and she may have answered on another device.
  const isIncomplete =
    tracksCycle && [cycle, log, yesterdayLog, prediction, days].some((query) => query.isLoading);
  const knownCycle = useKnownCycle(tracksCycle ? cycle.data : null, prediction.data?.predictedLength);
  const counted = isIncomplete && knownCycle ? countFrom(knownCycle, today) : null;
  const { dayOfCycle, daysToPeriod, isPeriodDue, isPeriodUnconfirmed, hasBledYesterday } = cycleStanding({
    today,
    cycle: knownCycle ?? null,
    prediction: currentPrediction ?? counted,
    calendarDay: todayCalendarDay ?? counted,
    log: todayLog,
    yesterdayLog: yesterdayLog.data ?? null,
  });

  const hideFertileWindow = shouldHideFertileWindow({ methodType: method.data?.type });
  const isWaiting = useWait(cycle.isLoading);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [dismissedOn, setDismissedOn] = useState<string | null>(null); // tomorrow the question is a new one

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
    isIncomplete,
    showStartCycleButton: !!knownCycle && isPeriodDue && !cycle.isLoadingError,
    showPeriodCheck:
      isPeriodUnconfirmed &&
      dismissedOn !== today &&
      ![cycle, log, yesterdayLog].some((query) => query.isLoadingError),
    hasBledYesterday,
    handleDismissPeriodCheck: () => setDismissedOn(today),
    showStartCycleModal: isSheetOpen,
    handleOpenStartCycleModal: () => setIsSheetOpen(true),
    handleCloseStartCycleModal: () => setIsSheetOpen(false),
    handleLogToday: () => {
      prefetchLogData(cache);
      router.push('/(app)/log');
    },
    hasNoCycle: tracksCycle && cycle.data === null,
    /** Who had no cycle last time may have one by now, and waits for the service. */
    isLoading: tracksCycle && cycle.isLoading && (knownCycle === undefined ? isWaiting : knownCycle === null),
    hasFailed: tracksCycle && (cycle.isLoadingError || log.isLoadingError),
    refetch: () => void Promise.all([cycle.refetch(), log.refetch()]),
  };
}

/** What her cycle alone says about her next period and about today. */
function countFrom({ startDate, length }: { startDate: string; length: number }, today: string) {
  const cycle = { cycleStartDate: startDate, cycleLength: length };
  return {
    predictedStart: addToDay(startDate, length),
    phase: getCycleDay({ cycle, date: today })?.phase ?? null,
  };
}

const FIRST_DAY = '1970-01-01';

/** Her cycle as it is or, until that is known, as it was last time. Null when she has none, as in a pregnancy. */
function useKnownCycle(cycle: Cycle | null | undefined, usualLength: number | undefined) {
  const days = cycle === null ? 0 : cycle && daysFrom(FIRST_DAY, cycle.startDate); // 0 stands for no cycle
  const start = useLastTime('start of her cycle', days);
  const length = useLastTime('length of her cycle', usualLength) ?? DEFAULT_CYCLE_LENGTH;
  if (start === undefined) return undefined;
  return start === 0 ? null : { startDate: addToDay(FIRST_DAY, start), length };
}
