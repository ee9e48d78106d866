/**
 * Text values for a cycle's phase and status and for bleeding; getCyclePhase picks the phase from
 * the day and the lengths.
 */
export enum CyclePhase {
  MENSTRUAL = 'MENSTRUAL',
  FOLLICULAR = 'FOLLICULAR',
  OVULATION = 'OVULATION',
  LUTEAL = 'LUTEAL',
}

export enum CycleStatus {
  ACTIVE = 'ACTIVE',
  COMPLETED = 'COMPLETED',
  SKIPPED = 'SKIPPED',
  PAUSED = 'PAUSED',
}

export enum BleedingIntensity {
  SPOTTING = 'SPOTTING',
  LIGHT = 'LIGHT',
  MEDIUM = 'MEDIUM',
  HEAVY = 'HEAVY',
}
