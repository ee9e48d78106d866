import type { DailyLog, WeightCorridor } from '@ambrel/api-client';
import { addToDay, daysFrom, pregnancyProgress } from '@ambrel/domain';

import { firstDay, type PregnancyRecord } from './pregnancies';

/** The recommended gain until week 40 for a usual build, in kilograms. The service is told no height. */
const WHOLE_GAIN = { min: 11.5, max: 16 };
const WEEKS = 40;

/** How long before the pregnancy a weight may have been logged to count as its start. */
const DAYS_BEFORE = 90;

/** Null until she has logged a weight in this pregnancy. */
export function weightCorridor(
  pregnancy: PregnancyRecord,
  logs: DailyLog[],
  today: string,
): WeightCorridor | null {
  const start = firstDay(pregnancy);
  const weights = logs
    .map(({ date, weightKg, weight }) => ({ date, kg: weightKg ?? weight }))
    .filter(({ date, kg }) => kg !== null && date >= addToDay(start, -DAYS_BEFORE) && date <= today)
    .sort((a, b) => a.date.localeCompare(b.date));
  const latest = weights.at(-1);
  if (!latest || latest.date < start) return null;

  const weekOf = (date: string) => pregnancyProgress(daysFrom(date, pregnancy.dueDate)).currentWeek;
  const before = weights.findLast(({ date }) => date <= start);
  const first = before ?? weights[0]!;
  // who first steps on the scales in week 20 is measured by what is to be gained from then on
  const share = (weekOf(today) - (before ? 0 : weekOf(first.date))) / WEEKS;

  const gain = rounded(latest.kg! - first.kg!);
  const corridorMin = rounded(WHOLE_GAIN.min * share);
  const corridorMax = rounded(WHOLE_GAIN.max * share);
  return {
    currentWeight: gain,
    corridorMin,
    corridorMax,
    status: gain > corridorMax ? 'above' : gain < corridorMin ? 'below' : 'on_track',
    weeklyGainTarget: Math.round(((WHOLE_GAIN.min + WHOLE_GAIN.max) / 2 / WEEKS) * 100) / 100,
    bmi: null,
  };
}

const rounded = (kilograms: number) => Math.round(kilograms * 10) / 10;
