import { CycleStatus } from './enums/cycle';

const MIN_CYCLES = 3;
const AVERAGED_CYCLES = 8;

export interface CycleLength {
  startDate: string;
  /** Null while the cycle runs. */
  length: number | null;
  status: CycleStatus;
}

/** The latest finished cycles, the oldest first. Nothing while there are too few to compare. */
export function lastCycles(history: CycleLength[], atMost = AVERAGED_CYCLES) {
  const finished = history
    .flatMap(({ startDate, length, status }) =>
      status === CycleStatus.COMPLETED && length !== null ? { date: startDate, value: length } : [],
    )
    .sort((a, b) => a.date.localeCompare(b.date));
  if (finished.length < MIN_CYCLES) return null;

  const bars = finished.slice(-atMost);
  return { bars, average: Math.round(bars.reduce((sum, { value }) => sum + value, 0) / bars.length) };
}
