import { addToDay, standingOfDay, type CyclePhase } from '@ambrel/domain';
import { useEffect } from 'react';

import { clearWidgetData, saveWidgetData, type WidgetSnapshot } from '@/platform/widget/widgetData';

interface WidgetUpdate {
  today: string;
  /** Also while it is still loading. */
  hasCycle: boolean;
  dayOfCycle: number | null;
  /** Null on a day without one, undefined while the service hasn't said. */
  phase: CyclePhase | null | undefined;
  ovulates: boolean;
  daysToPeriod: number | null;
}

/** Keeps the home-screen widget in step with her cycle, and empties it for who has none, or tracks none any more. */
export function useWidgetUpdate(update: WidgetUpdate) {
  const { today, hasCycle, dayOfCycle, phase, ovulates, daysToPeriod } = update;
  useEffect(() => {
    if (!hasCycle) void clearWidgetData();
    else if (dayOfCycle && daysToPeriod !== null) {
      const cycleLength = dayOfCycle + daysToPeriod - 1;
      const reckoned = standingOfDay({ dayOfCycle, cycleLength, ovulates, isOverdue: daysToPeriod <= 0 });
      updateCycleWidget({
        cycleDay: dayOfCycle,
        phase: (phase === undefined ? reckoned.phase : phase) ?? '',
        ovulates,
        nextPeriodIn: Math.max(0, daysToPeriod),
        date: addToDay(today, Math.min(0, daysToPeriod)), // one that is late was expected on its own day
      });
    }
  }, [today, hasCycle, dayOfCycle, phase, ovulates, daysToPeriod]);
}

/** The widget is a convenience: a failed write leaves it as it was and bothers nobody. */
function updateCycleWidget(snapshot: WidgetSnapshot): void {
  saveWidgetData(snapshot).catch(() => {});
}
