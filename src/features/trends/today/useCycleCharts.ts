import { useCycles } from '@ambrel/api-client';

import { lastCycles } from '../cycle-length/lastCycles';

const MAX_CYCLES = 8;

export function useCycleCharts() {
  const { data: history = [], isLoading } = useCycles();
  return { chart: lastCycles(history, MAX_CYCLES), isLoading };
}
