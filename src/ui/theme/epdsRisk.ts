import type { EpdsRiskLevel } from '@ambrel/domain';

import type { IconName } from '../components/Icon';
import type { ThemeColors } from './types';

export interface EpdsRiskConfig {
  color: string;
  /** The theme's name for the colour. */
  colorKey: keyof ThemeColors;
  icon: IconName;
}

const LOOKS = {
  low_risk: { colorKey: 'success', icon: 'checkmark-circle' },
  possible: { colorKey: 'warning', icon: 'alert-circle' },
  high_risk: { colorKey: 'error', icon: 'warning' },
} satisfies Record<EpdsRiskLevel, Omit<EpdsRiskConfig, 'color'>>;

/** How the result of a mood check looks, wherever it is shown. */
export function getEpdsRiskConfig(riskLevel: EpdsRiskLevel, colors: ThemeColors): EpdsRiskConfig {
  const look = LOOKS[riskLevel];
  return { ...look, color: colors[look.colorKey] };
}
