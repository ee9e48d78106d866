import { CyclePhase } from '@ambrel/domain';

import type { Theme } from './types';

const tokens = {
  [CyclePhase.MENSTRUAL]: 'period',
  [CyclePhase.FOLLICULAR]: 'follicular',
  [CyclePhase.OVULATION]: 'ovulation',
  [CyclePhase.LUTEAL]: 'luteal',
} as const;

export const getPhaseColor = ({ phase, theme }: { phase: CyclePhase; theme: Theme }): string =>
  theme.colors[tokens[phase]];
