import { queryClient, useCalendarDays, useCurrentCycle } from '@ambrel/api-client';
import { formatDate, PregnancyRisk } from '@ambrel/domain';
import { useState } from 'react';

import { useAuthStore } from '@/session';

/** What the Today tab shows to this user on this day. */
export function useTodayContent() {
  const goal = useAuthStore((state) => state.user?.goal ?? undefined);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const today = formatDate(new Date());
  const { data: cycle, isLoading } = useCurrentCycle();
  const { data: days } = useCalendarDays({ startDate: today, endDate: today });
  const day = days?.[0];

  const refresh = async () => {
    setIsRefreshing(true);
    await queryClient.invalidateQueries();
    setIsRefreshing(false);
  };

  const cycleCard = cycle && {
    cycle,
    goal,
    dayOfCycle: day?.dayOfCycle ?? null,
    predictedPhase: day?.phase ?? null,
    phaseConfidence: day?.confidence ?? 0,
    pregnancyRisk: day?.pregnancyRisk ?? PregnancyRisk.NONE,
  };
  return { cycleCard, isLoading, isRefreshing, refresh };
}
