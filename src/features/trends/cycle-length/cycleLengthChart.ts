import { dateInWords, dateOfDay, lastCycles, type CycleLength } from '@ambrel/domain';

import type { BarDatum } from '@/ui';

const MAX_CYCLES = 6;
/** Days that a usual cycle may be longer or shorter than the average. */
const BAND_HALF = 2;
/** Days between the longest and the shortest of regular cycles. */
const REGULAR_SPREAD = 7;

export enum CycleRegularity {
  REGULAR = 'regular',
  IRREGULAR = 'irregular',
}

export interface CycleLengthData {
  /** The oldest first. The latest cycle stands out. */
  bars: BarDatum[];
  average: number;
  band: { from: number; to: number };
  /** Days between the longest and the shortest. */
  variation: number;
  regularity: CycleRegularity;
}

export function cycleLengthChart(history: CycleLength[]): CycleLengthData | null {
  const last = lastCycles(history, MAX_CYCLES);
  if (!last) return null;

  const { bars, average } = last;
  const lengths = bars.map(({ value }) => value);
  const variation = Math.max(...lengths) - Math.min(...lengths);
  return {
    bars: bars.map(({ date, value }, place) => ({
      value,
      label: monthName(date),
      caption: String(value),
      highlight: place === bars.length - 1,
    })),
    average,
    band: { from: average - BAND_HALF, to: average + BAND_HALF },
    variation,
    regularity: variation <= REGULAR_SPREAD ? CycleRegularity.REGULAR : CycleRegularity.IRREGULAR,
  };
}

/** In the language of the device, like the months of its own calendar. */
const monthName = (day: string) => dateInWords(dateOfDay(day), undefined, { month: 'short' });
