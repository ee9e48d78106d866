/*
 * Passes her cycles, an empty list until they arrive, to lastCycles.
 */
import { useCycles } from '@ambrel/api-client';
import { lastCycles } from '@ambrel/domain';

export function useCycleCharts() {
  const { data: history = [], isLoading } = useCycles();
  return { chart: lastCycles(history), isLoading };
}
