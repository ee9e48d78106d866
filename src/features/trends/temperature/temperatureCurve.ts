import type { CalendarDay } from '@ambrel/api-client';

import type { AxisLabel } from '@/ui';

const MIN_TEMPERATURES = 3;
const MIN_WRIST_VALUES = 3;
/** Days without a mark that may lie inside one fertile window. The next window comes a cycle later. */
const MAX_GAP = 7;
const LABEL_EVERY = 7;

export interface TemperatureCurve {
  /** In °C, an entry for each day, null where she has not measured. */
  bbt: (number | null)[];
  /** What her watch measured at night, around her usual temperature. Null while there is too little of it. */
  wrist: (number | null)[] | null;
  xLabels: AxisLabel[];
  fertileBands: { fromIndex: number; toIndex: number }[];
  ovulationIndex: number | null;
  /** The mean from the ovulation on: once she stays there, it has passed. */
  coverLine: number | null;
}

type Day = Pick<CalendarDay, 'date' | 'isFertile' | 'isOvulation'> & {
  log: Pick<NonNullable<CalendarDay['log']>, 'temperature' | 'wristTempDeviation'> | null;
};

/** Nothing while she has measured too seldom for a curve. */
export function temperatureCurve(calendar: Day[]): TemperatureCurve | null {
  const days = [...calendar].sort((a, b) => a.date.localeCompare(b.date));
  const bbt = days.map(({ log }) => log?.temperature ?? null);
  const measured = bbt.filter((value) => value !== null);
  if (measured.length < MIN_TEMPERATURES) return null;

  const deviations = days.map(({ log }) => log?.wristTempDeviation ?? null);
  const hasWrist = deviations.filter((value) => value !== null).length >= MIN_WRIST_VALUES;
  const usual = median(measured);

  const ovulation = days.findIndex(({ isOvulation }) => isOvulation);
  const since = ovulation < 0 ? [] : bbt.slice(ovulation).filter((value) => value !== null);
  return {
    bbt,
    wrist: hasWrist ? deviations.map((value) => (value === null ? null : usual + value)) : null,
    xLabels: days.flatMap(({ date }, index) =>
      index % LABEL_EVERY === 0 || index === days.length - 1
        ? { index, text: date.slice(5, 10).replace('-', '/') }
        : [],
    ),
    fertileBands: bandsOf(days.flatMap(({ isFertile }, index) => (isFertile ? index : []))),
    ovulationIndex: ovulation < 0 ? null : ovulation,
    coverLine: since.length >= 2 ? mean(since) : null,
  };
}

function bandsOf(fertileIndices: number[]): TemperatureCurve['fertileBands'] {
  const bands: TemperatureCurve['fertileBands'] = [];
  for (const index of fertileIndices) {
    const last = bands.at(-1);
    if (last && index - last.toIndex <= MAX_GAP) last.toIndex = index;
    else bands.push({ fromIndex: index, toIndex: index });
  }
  return bands;
}

const mean = (values: number[]): number => values.reduce((sum, value) => sum + value, 0) / values.length;

function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  const half = sorted.length / 2;
  return mean(sorted.slice(Math.ceil(half) - 1, Math.floor(half) + 1)); // the middle one, or the middle two
}
