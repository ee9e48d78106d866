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
  CycleStatus,
  daysFrom,
  DEFAULT_CYCLE_LENGTH,
  getCycleDay,
  shouldHideFertileWindow,
} from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { lastTime, useLastTime } from '@/platform/lastTime';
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
  const { cycle, knownCycle, isOfLastTime } = useKnownCycle(tracksCycle);
  const prediction = useCurrentPrediction({ enabled: tracksCycle });
  const days = useCalendarDays({ startDate: today, endDate: today }, { enabled: tracksCycle });

  const currentCycle = (tracksCycle && knownCycle) || null;
  const currentPrediction = (tracksCycle && prediction.data) || null;
  const todayCalendarDay = (tracksCycle && days.data?.[0]) || null;
  const todayLog = (!isMale && log.data) || null;

  // Her cycle may be that of last time. It shows, and what she will be asked has its place, but she is asked only once the
  // service has said everything: she may have answered on another device.
  const isIncomplete =
    tracksCycle &&
    (cycle.isPlaceholderData ||
      [cycle, log, yesterdayLog, prediction, days].some((query) => query.isLoading));
  const counted = isIncomplete && currentCycle ? countFrom(currentCycle, today) : null;
  const { dayOfCycle, daysToPeriod, isPeriodDue, isPeriodUnconfirmed, hasBledYesterday } = cycleStanding({
    today,
    cycle: currentCycle,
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
    dayOfCycle: isIncomplete || isOfLastTime ? null : dayOfCycle,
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
    hideFertileWindow,
    todayCalendarDay: isOfLastTime ? null : todayCalendarDay, // it may belong to a newer cycle
    isIncomplete,
    showStartCycleButton: currentCycle !== null && isPeriodDue && !cycle.isLoadingError,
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
    hasNoCycle: tracksCycle && cycle.data === null && !cycle.isPlaceholderData,
    /** Who had no cycle last time may have one by now, and waits for the service. */
    isLoading: tracksCycle && (cycle.isPlaceholderData ? cycle.data === null : isWaiting),
    hasFailed: tracksCycle && (cycle.isLoadingError || log.isLoadingError),
    refetch: () => void Promise.all([cycle.refetch(), log.refetch()]),
  };
}

/** What her cycle alone says about her next period and about today. */
function countFrom({ startDate, length }: Cycle, today: string) {
  const cycle = { cycleStartDate: startDate, cycleLength: length };
  return {
    predictedStart: addToDay(startDate, length ?? DEFAULT_CYCLE_LENGTH),
    phase: getCycleDay({ cycle, date: today })?.phase ?? null,
  };
}

const FIRST_DAY = '1970-01-01';

/** Her cycle. Unless the service has answered, it is as it was last time: none, if she was pregnant. */
function useKnownCycle(enabled: boolean) {
  const start = lastTime.get('start of her cycle'); // 0 when she had none
  const length = lastTime.get('length of her cycle') ?? null;
  const last = start
    ? { id: '', startDate: addToDay(FIRST_DAY, start), length, status: CycleStatus.ACTIVE }
    : null;
  const cycle = useCurrentCycle({ enabled, placeholderData: start === undefined ? undefined : last });
  const answered = cycle.isPlaceholderData ? undefined : cycle.data;
  const known = enabled ? answered : null;
  useLastTime('start of her cycle', known === null ? 0 : known && daysFrom(FIRST_DAY, known.startDate));
  useLastTime('length of her cycle', known?.length ?? undefined);
  const isOfLastTime = cycle.isPlaceholderData || cycle.isLoadingError;
  return { cycle, knownCycle: isOfLastTime ? last : cycle.data, isOfLastTime };
}
