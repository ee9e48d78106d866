import type { EpdsRiskLevel } from '@ambrel/domain';

/** The levels of a mood check in a word or two. */
export const RISK_LABELS = {
  low_risk: 'today.moodLowRisk',
  possible: 'today.moodMonitor',
  high_risk: 'today.moodSeekSupport',
} as const;

export const isRiskLevel = (level: string | undefined): level is EpdsRiskLevel =>
  level !== undefined && level in RISK_LABELS;
