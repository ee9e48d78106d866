import { useCycles } from '@ambrel/api-client';
import { useMemo } from 'react';

import { cycleLengthChart } from './cycleLengthChart';

export function useCycleLengthCard() {
  const { data: history, isLoading } = useCycles();
  const chart = useMemo(() => cycleLengthChart(history ?? []), [history]);
  return { chart, isLoading };
}
