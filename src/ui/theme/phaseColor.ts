import { CyclePhase } from '@ambrel/domain';

import type { Theme } from './types';

const tokens = {
  [CyclePhase.MENSTRUAL]: 'period',
  [CyclePhase.FOLLICULAR]: 'follicular',
  [CyclePhase.OVULATION]: 'ovulation',
  [CyclePhase.LUTEAL]: 'luteal',
} as const;

interface PhaseColor<Phase> {
  phase: Phase;
  theme: Theme;
}

/** The colour that a phase has everywhere in the app. Without a phase there is none. */
export function getPhaseColor(of: PhaseColor<CyclePhase>): string;
export function getPhaseColor(of: PhaseColor<CyclePhase | null | undefined>): string | undefined;
export function getPhaseColor({ phase, theme }: PhaseColor<CyclePhase | null | undefined>) {
  return phase ? theme.colors[tokens[phase]] : undefined;
}
