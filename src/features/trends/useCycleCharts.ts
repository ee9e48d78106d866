/*
 * Picks up to eight of her latest completed cycles and averages their lengths, once there are at
 * least three.
 */
import { useCycles, type Cycle } from '@ambrel/api-client';
import { CycleStatus } from '@ambrel/domain';

const MIN_CYCLES = 3;
const MAX_CYCLES = 8;

export function useCycleCharts() {
  const { data: history, isLoading } = useCycles();
  return { chart: chartOf(history ?? []), isLoading };
}

/** Her last finished cycles, the oldest first. Nothing while there are too few to compare. */
export function chartOf(history: Pick<Cycle, 'startDate' | 'length' | 'status'>[]) {
  const finished = history
    .flatMap(({ startDate, length, status }) =>
      status === CycleStatus.COMPLETED && length !== null ? { date: startDate, value: length } : [],
    )
    .sort((a, b) => a.date.localeCompare(b.date));
  if (finished.length < MIN_CYCLES) return null;

  // The list runs from oldest to newest, so the cut from the end drops the oldest. Lengths of 28,
  // 30 and 27 average 28.33, shown as 28.
  const bars = finished.slice(-MAX_CYCLES);
  return { bars, average: Math.round(bars.reduce((sum, { value }) => sum + value, 0) / bars.length) };
}
