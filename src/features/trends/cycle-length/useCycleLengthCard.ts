import { useCycles } from '@ambrel/api-client';
import { useMemo } from 'react';

import { useCardState } from '../useCardState';
import { cycleLengthChart } from './cycleLengthChart';

export function useCycleLengthCard() {
  const cycles = useCycles();
  const chart = useMemo(() => cycleLengthChart(cycles.data ?? []), [cycles.data]);
  return { chart, state: useCardState(cycles) };
}
