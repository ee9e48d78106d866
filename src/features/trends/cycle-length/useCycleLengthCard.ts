/*
 * Turns her cycles into chart and card state, with an empty list standing in until there is data.
 */
import { useCycles } from '@ambrel/api-client';
import { useMemo } from 'react';

import { cardState } from '../cardState';
import { cycleLengthChart } from './cycleLengthChart';

export function useCycleLengthCard() {
  const cycles = useCycles();
  const chart = useMemo(() => cycleLengthChart(cycles.data ?? []), [cycles.data]);
  return { chart, state: cardState(cycles) };
}
