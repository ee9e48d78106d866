/*
 * Reduces the cycle history to the figures of the chart: a handful of finished cycles with their
 * average, shortest and longest length.
 */
import { useCycles, type Cycle } from '@ambrel/api-client';
import { CycleStatus } from '@ambrel/domain';

const FEWEST = 3;
const MOST = 8;

export function useCycleCharts() {
  const { data: history, isLoading } = useCycles();
  return { chart: chartOf(history ?? []), isLoading };
}

/** Her last finished cycles, the oldest first. Nothing while there are too few to compare. */
export function chartOf(history: Pick<Cycle, 'startDate' | 'length' | 'status'>[]) {
  // Sorted as text, which needs dates written with the year first.
  const finished = history
    .flatMap(({ startDate, length, status }) =>
      status === CycleStatus.COMPLETED && length !== null ? { startDate, length } : [],
    )
    .sort((a, b) => a.startDate.localeCompare(b.startDate));
  if (finished.length < FEWEST) return null;

  // The figures cover just these cycles. Lengths of 27, 28 and 28 average 27.67, rounded to 28.
  const cycles = finished.slice(-MOST);
  const lengths = cycles.map(({ length }) => length);
  return {
    cycles,
    average: Math.round(lengths.reduce((sum, length) => sum + length, 0) / lengths.length),
    min: Math.min(...lengths),
    max: Math.max(...lengths),
  };
}
