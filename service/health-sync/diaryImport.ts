/*
 * Fills gaps in the daily logs from readings of the phone. Each reading is turned into a change,
 * or into null if it has nothing to add, and the change is merged into that day's log before the
 * next reading is looked at.
 */
import type { DailyLog } from '@ambrel/api-client';
import { BleedingIntensity, flowOf, HealthSampleType } from '@ambrel/domain';

import { dailyLogs, emptyLog, type DayChange } from '../daily-logs/dailyLogs';
import { opensPeriod } from '../daily-logs/periodStarts';
import { own, today, type Call } from '../http';
import type { HealthSample } from './healthSamples';

const { LIGHT, MEDIUM, HEAVY } = BleedingIntensity;
/** By the health store's own code; 0 is a flow of unknown strength. */
const FLOWS = [MEDIUM, LIGHT, MEDIUM, HEAVY];

/** Puts temperature, weight and periods into the days that lack them. What she wrote down herself always stays. */
export function writeIntoDiary(call: Call, samples: HealthSample[]): void {
  const logs = own(call, dailyLogs);
  const pastSamples = samples.filter(({ date }) => date <= today(call));
  // Oldest first, because whether a day opens a period is judged by the bleeding days already
  // there. Of two readings for one day and field, the first one fills it.
  for (const sample of pastSamples.sort((a, b) => a.date.localeCompare(b.date))) {
    const log = logs.get(sample.date) ?? emptyLog(sample.date);
    // The logs are listed anew for each reading, so that days just written count too.
    const change = changeBy(sample, log, logs.list());
    if (change) logs.put(sample.date, { ...log, ...change });
  }
}

function changeBy({ type, value }: HealthSample, log: DailyLog, logs: DailyLog[]): DayChange | null {
  const amount = Number(value);
  switch (type) {
    case HealthSampleType.BBT:
      // A value that is no number fails both comparisons and is dropped, like one outside the
      // range.
      return log.temperature === null && amount >= 35 && amount <= 42 ? { temperature: amount } : null;
    case HealthSampleType.WEIGHT:
      return log.weightKg === null && amount >= 20 && amount <= 300
        ? { weightKg: amount, weight: amount }
        : null;
    case HealthSampleType.MENSTRUAL_FLOW: {
      if (log.bleedingIntensity || log.noBleedingConfirmed) return null;
      const bleedingDays = logs.filter(({ bleedingIntensity }) => bleedingIntensity).map(({ date }) => date);
      // A start that she set herself is kept, even when it is false.
      const isPeriodStart = log.isPeriodStart ?? opensPeriod(log.date, bleedingDays);
      // 1 gives LIGHT and 3 gives HEAVY; a code outside the list falls back to MEDIUM.
      return flowOf(FLOWS[amount] ?? MEDIUM, isPeriodStart);
    }
    default:
      return null;
  }
}
