import { useCurrentCycle, useCurrentPrediction } from '@ambrel/api-client';
import { addToDay, getCyclePhase, type CyclePhase } from '@ambrel/domain';
import { useEffect } from 'react';

import { clearWidgetData, saveWidgetData, type WidgetSnapshot } from '@/platform/widget/widgetData';

interface WidgetUpdate {
  today: string;
  tracksCycle: boolean;
  dayOfCycle: number | null;
  phase: CyclePhase | null;
  daysToPeriod: number | null;
}

/** Keeps the home-screen widget in step with her cycle, and empties it for who has none, or tracks none any more. */
export function useWidgetUpdate({ today, tracksCycle, dayOfCycle, phase, daysToPeriod }: WidgetUpdate) {
  const cycle = useCurrentCycle({ enabled: tracksCycle });
  const prediction = useCurrentPrediction({ enabled: tracksCycle });
  const hasCycle = tracksCycle && cycle.data !== null && prediction.data !== null; // or it is still loading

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
