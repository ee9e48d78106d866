import { daysFrom, formatDate, standingOfDay } from '@ambrel/domain';

import { CycleAndroidWidget, WidgetMessage } from './CycleAndroidWidget';
import { getWidgetData, type WidgetSnapshot } from './widgetData';

/** The widget as it is true today, also when she hasn't opened the app for days. */
export async function drawWidget() {
  const stored = await getWidgetData();
  if (!stored) return <WidgetMessage text="No data yet" />;

  const snapshot = countOn(stored, formatDate(new Date()));
  return snapshot ? <CycleAndroidWidget {...snapshot} /> : <WidgetMessage text="Has your period begun?" />;
}

/** What the stored day has become. Nothing once her period is due: only she knows whether it has begun. */
function countOn(snapshot: WidgetSnapshot, today: string): WidgetSnapshot | null {
  const days = snapshot.date ? daysFrom(snapshot.date, today) : 0;
  if (days <= 0) return snapshot;

  const cycleDay = snapshot.cycleDay + days;
  const nextPeriodIn = snapshot.nextPeriodIn - days;
  if (nextPeriodIn <= 0) return null;
  const { phase } = standingOfDay({
    dayOfCycle: cycleDay,
    cycleLength: cycleDay + nextPeriodIn - 1,
    ovulates: snapshot.ovulates,
  });
  return { cycleDay, phase: (snapshot.phase && phase) || '', nextPeriodIn }; // once without a phase, a cycle stays so
}
