/**
 * Levels of risk and outcomes of a pregnancy; standingOfDay gives null, not NONE, for an unknown
 * risk.
 */
export enum PregnancyRisk {
  NONE = 'NONE',
  LOW = 'LOW',
  MEDIUM = 'MEDIUM',
  HIGH = 'HIGH',
}

export enum PregnancyOutcome {
  BIRTH = 'BIRTH',
  LOSS = 'LOSS',
  TERMINATED = 'TERMINATED',
}
