import { addToDay, type CyclePhase } from '@ambrel/domain';
import { useEffect } from 'react';

import { clearWidgetData, saveWidgetData, type WidgetSnapshot } from '@/platform/widget/widgetData';

interface WidgetUpdate {
  today: string;
  tracksCycle: boolean;
  dayOfCycle: number | null;
  phase: CyclePhase | null;
  daysToPeriod: number | null;
}

/** Keeps the home-screen widget in step with her cycle, and empties it for who doesn't track one any more. */
export function useWidgetUpdate({ today, tracksCycle, dayOfCycle, phase, daysToPeriod }: WidgetUpdate) {
  useEffect(() => {
    if (!tracksCycle) void clearWidgetData();
    else if (dayOfCycle && daysToPeriod !== null)
      updateCycleWidget({
        cycleDay: dayOfCycle,
        phase: phase ?? 'follicular',
        nextPeriodIn: Math.max(0, daysToPeriod),
        date: addToDay(today, Math.min(0, daysToPeriod)), // one that is late was expected on its own day
      });
  }, [today, tracksCycle, dayOfCycle, phase, daysToPeriod]);
}

/** The widget is a convenience: a failed write leaves it as it was and bothers nobody. */
function updateCycleWidget(snapshot: WidgetSnapshot): void {
  saveWidgetData(snapshot).catch(() => {});
}
