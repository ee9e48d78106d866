import { addToDay, getCyclePhase, type CyclePhase } from '@ambrel/domain';
import { useEffect } from 'react';

import { clearWidgetData, saveWidgetData, type WidgetSnapshot } from '@/platform/widget/widgetData';

interface WidgetUpdate {
  today: string;
  /** Also while it is still loading. */
  hasCycle: boolean;
  dayOfCycle: number | null;
  phase: CyclePhase | null;
  daysToPeriod: number | null;
}

/** Keeps the home-screen widget in step with her cycle, and empties it for who has none, or tracks none any more. */
export function useWidgetUpdate({ today, hasCycle, dayOfCycle, phase, daysToPeriod }: WidgetUpdate) {
  useEffect(() => {
    if (!hasCycle) void clearWidgetData();
    else if (dayOfCycle && daysToPeriod !== null)
      updateCycleWidget({
        cycleDay: dayOfCycle,
        phase: phase ?? getCyclePhase({ dayOfCycle, cycleLength: dayOfCycle + daysToPeriod - 1 }),
        nextPeriodIn: Math.max(0, daysToPeriod),
        date: addToDay(today, Math.min(0, daysToPeriod)), // one that is late was expected on its own day
      });
  }, [today, hasCycle, dayOfCycle, phase, daysToPeriod]);
}

/** The widget is a convenience: a failed write leaves it as it was and bothers nobody. */
function updateCycleWidget(snapshot: WidgetSnapshot): void {
  saveWidgetData(snapshot).catch(() => {});
}
