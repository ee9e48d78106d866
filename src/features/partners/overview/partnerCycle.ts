import type { CyclePrediction } from '@ambrel/api-client';
import { addToDay, CyclePhase, daysFrom } from '@ambrel/domain';

import type { CycleBarSegment } from '@/ui';

// Where a partner stands in her cycle, worked out from what she shares: the predictions of her next periods and, when
// she has logged today, the day of her cycle as the service counts it.

const MENSTRUAL_DAYS = 5;

export interface CycleBar {
  segments: CycleBarSegment[];
  /** Where today lies, from 0 to 1. */
  markerFraction: number | null;
}

export const EMPTY_BAR: CycleBar = { segments: [], markerFraction: null };

interface Predictions {
  today: string;
  predictions: CyclePrediction[];
}

interface Position {
  today: string;
  prediction: CyclePrediction;
  /** The service's count. It beats the one worked out here. */
  cycleDay: number | null;
}

/** The prediction of the period that ends the cycle of today, up to that period's last day. */
export const findCurrentPrediction = ({ today, predictions }: Predictions): CyclePrediction | null =>
  predictions.find(
    ({ predictedStart, predictedEnd, predictedLength }) =>
      daysFrom(today, predictedStart) <= predictedLength && daysFrom(today, predictedEnd) >= 0,
  ) ?? null;

export function computeNextPeriodIn({ today, predictions }: Predictions): number | null {
  const days = predictions
    .map(({ predictedStart }) => daysFrom(today, predictedStart))
    .filter((daysToPeriod) => daysToPeriod > 0);
  return days.length > 0 ? Math.min(...days) : null;
}

export function computePhase({ today, prediction, cycleDay }: Position): CyclePhase | null {
  const daysUntil = (day: string) => daysFrom(today, day);
  const { predictedStart, predictedEnd, predictedLength, ovulationDate } = prediction;
  if (daysUntil(predictedEnd) < 0) return null;
  if (daysUntil(predictedStart) <= 0) return CyclePhase.MENSTRUAL;
  if (ovulationDate && daysUntil(ovulationDate) === 0) return CyclePhase.OVULATION;

  const day = cycleDay ?? dayIndexFromPrediction({ today, prediction });
  const window = fertileWindow(prediction);
  if (window) {
    if (daysUntil(window.end) < 0) return CyclePhase.LUTEAL;
    if (daysUntil(window.start) <= 0) return CyclePhase.OVULATION;
    return day !== null && day <= MENSTRUAL_DAYS ? CyclePhase.MENSTRUAL : CyclePhase.FOLLICULAR;
  }

  const ovulation = usualOvulation(predictedLength);
  if (day === null) return null;
  if (day <= MENSTRUAL_DAYS) return CyclePhase.MENSTRUAL;
  if (day < ovulation.first) return CyclePhase.FOLLICULAR;
  return day <= ovulation.last ? CyclePhase.OVULATION : CyclePhase.LUTEAL;
}

export function buildCycleBar({ today, prediction, cycleDay }: Position): CycleBar {
  const length = prediction.predictedLength;
  if (!(length > 0)) return EMPTY_BAR;

  const start = currentCycleStart({ today, prediction });
  const dayOf = (date: string) => daysFrom(start, date) + 1;

  const menstrualDays = Math.min(MENSTRUAL_DAYS, length);
  const ovulation = windowInCycle(prediction, dayOf) ?? usualOvulation(length);
  const first = Math.max(menstrualDays + 1, Math.min(ovulation.first, length));
  const last = Math.max(first, Math.min(ovulation.last, length));

  const days: [CyclePhase, number][] = [
    [CyclePhase.MENSTRUAL, menstrualDays],
    [CyclePhase.FOLLICULAR, first - menstrualDays - 1],
    [CyclePhase.OVULATION, last - first + 1],
    [CyclePhase.LUTEAL, length - last],
  ];
  const day = cycleDay ?? dayOf(today);
  return {
    segments: days.flatMap(([phase, count]) => (count > 0 ? { phase, fraction: count / length } : [])),
    markerFraction: day >= 1 && day <= length ? (day - 0.5) / length : null,
  };
}

interface DayRun {
  first: number;
  last: number;
}

/** The days of the cycle that count as ovulation where no fertile window is known. */
const usualOvulation = (length: number): DayRun => ({
  first: Math.round(length * 0.4) + 1,
  last: Math.round(length * 0.55),
});

/** The fertile window in days of the cycle, if it lies inside. */
function windowInCycle(prediction: CyclePrediction, dayOf: (date: string) => number): DayRun | null {
  const window = fertileWindow(prediction);
  if (!window) return null;
  const [first, last] = [dayOf(window.start), dayOf(window.end)];
  return first >= 1 && last <= prediction.predictedLength && first <= last ? { first, last } : null;
}

const fertileWindow = ({ fertileStart, fertileEnd }: CyclePrediction) =>
  fertileStart && fertileEnd ? { start: fertileStart, end: fertileEnd } : null;

type DayOfPrediction = Omit<Position, 'cycleDay'>;

function dayIndexFromPrediction({ today, prediction }: DayOfPrediction): number | null {
  const day = daysFrom(currentCycleStart({ today, prediction }), today) + 1;
  return day >= 1 ? day : null;
}

function currentCycleStart({ today, prediction }: DayOfPrediction): string {
  const { predictedStart, predictedLength } = prediction;
  if (daysFrom(today, predictedStart) <= 0) return predictedStart;
  return addToDay(predictedStart, -predictedLength);
}
