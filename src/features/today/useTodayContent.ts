import {
  prefetchLogData,
  useActiveContraceptionMethod,
  useCalendarDays,
  useCurrentCycle,
  useCurrentPrediction,
  useCurrentUser,
  useDailyLog,
  type Cycle,
  type CyclePrediction,
} from '@ambrel/api-client';
import { CyclePhase, daysBetween, Gender, shouldHideFertileWindow, UserGoal } from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { dateOfDay } from '@/i18n';
import { useAuthStore } from '@/session';
import { useToday } from '@/shell';
import { useWidgetUpdate } from './useWidgetUpdate';

/** How far from the predicted start of her period she is asked whether it has begun. */
const START_WINDOW_DAYS = 2;

/** Who she is, where she is today, and what the Today tab asks her. Only who tracks a cycle loads cycle records. */
export function useTodayContent() {
  const router = useRouter();
  const cache = useQueryClient();
  const today = useToday();
  const role = useRole();
  const { isMale, isFemaleNotPregnant: tracksCycle } = role;

  const user = useCurrentUser();
  const method = useActiveContraceptionMethod();
  const log = useDailyLog(today, { enabled: !isMale });
  const cycle = useCurrentCycle({ enabled: tracksCycle });
  const prediction = useCurrentPrediction({ enabled: tracksCycle });
  const days = useCalendarDays({ startDate: today, endDate: today }, { enabled: tracksCycle });

  const currentCycle = (tracksCycle && cycle.data) || null;
  const currentPrediction = (tracksCycle && prediction.data) || null;
  const todayCalendarDay = (tracksCycle && days.data?.[0]) || null;
  const todayLog = (!isMale && log.data) || null;
  const dayOfCycle = currentCycle && daysFrom(currentCycle.startDate, today) + 1;

  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [dismissedOn, setDismissedOn] = useState<string | null>(null); // tomorrow the question is a new one
  const isPeriodUnconfirmed =
    todayCalendarDay?.phase === CyclePhase.MENSTRUAL && (dayOfCycle ?? 0) > 1 && !todayLog?.bleedingIntensity;

  useWidgetUpdate({
    tracksCycle,
    dayOfCycle,
    phase: todayCalendarDay?.phase ?? null,
    nextPeriodIn: currentPrediction && daysFrom(today, currentPrediction.predictedStart),
  });

  return {
    user: user.data ?? null,
    ...role,
    currentCycle,
    todayLog,
    dayOfCycle,
    prediction: currentPrediction,
    hideFertileWindow: shouldHideFertileWindow({ methodType: method.data?.type }),
    todayCalendarDay,
    showStartCycleButton: tracksCycle && isPeriodDue({ currentCycle, prediction: currentPrediction, today }),
    showPeriodCheck: isPeriodUnconfirmed && dismissedOn !== today,
    handleDismissPeriodCheck: () => setDismissedOn(today),
    showStartCycleModal: isSheetOpen,
    handleOpenStartCycleModal: () => setIsSheetOpen(true),
    handleCloseStartCycleModal: () => setIsSheetOpen(false),
    handleLogToday: () => {
      prefetchLogData(cache);
      router.push('/(app)/log');
    },
    isLoading: tracksCycle && (cycle.isLoading || log.isLoading),
    isError: tracksCycle && (cycle.isError || log.isError),
    refetch: async () => {
      if (tracksCycle) await Promise.all([cycle.refetch(), log.refetch()]);
    },
  };
}

/** The flags don't exclude each other, except that the last one is for who is none of the others. */
function useRole() {
  const gender = useAuthStore((state) => state.user?.gender) ?? Gender.FEMALE;
  const goal = useAuthStore((state) => state.user?.goal) ?? UserGoal.TRACKING;

  const isMale = gender === Gender.MALE;
  const isPregnant = goal === UserGoal.PREGNANT;
  const isPostpartum = goal === UserGoal.POSTPARTUM;
  return { isMale, isPregnant, isPostpartum, isFemaleNotPregnant: !isMale && !isPregnant && !isPostpartum };
}

interface PeriodDue {
  currentCycle: Cycle | null;
  prediction: CyclePrediction | null;
  today: string;
}

function isPeriodDue({ currentCycle, prediction, today }: PeriodDue): boolean {
  if (!currentCycle) return true;
  return !!prediction && Math.abs(daysFrom(today, prediction.predictedStart)) <= START_WINDOW_DAYS;
}

const daysFrom = (from: string, to: string) => daysBetween(dateOfDay(from), dateOfDay(to));
