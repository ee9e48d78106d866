/**
 * Text values for sorting medications, for the state of an intake and for the kinds of schedule.
 */
export enum MedicationCategory {
  CONTRACEPTION = 'CONTRACEPTION',
  SUPPLEMENT = 'SUPPLEMENT',
  MEDICATION = 'MEDICATION',
}

/**
 * COC to INJECTION share their texts with ContraceptionMethodType, but TypeScript doesn't let a
 * member of one enum stand for the other.
 */
export enum MedicationSubcategory {
  COC = 'COC',
  POP = 'POP',
  PATCH = 'PATCH',
  RING = 'RING',
  IUD_HORMONAL = 'IUD_HORMONAL',
  IUD_COPPER = 'IUD_COPPER',
  IMPLANT = 'IMPLANT',
  INJECTION = 'INJECTION',
  VITAMIN_D = 'VITAMIN_D',
  IRON = 'IRON',
  OMEGA_3 = 'OMEGA_3',
  FOLIC_ACID = 'FOLIC_ACID',
  MULTIVITAMIN = 'MULTIVITAMIN',
  OTHER_SUPPLEMENT = 'OTHER_SUPPLEMENT',
  ANTIBIOTIC = 'ANTIBIOTIC',
  HORMONE = 'HORMONE',
  THYROID = 'THYROID',
  OTHER_MEDICATION = 'OTHER_MEDICATION',
}

export enum IntakeStatus {
  TAKEN = 'TAKEN',
  MISSED = 'MISSED',
  SKIPPED = 'SKIPPED',
  LATE = 'LATE',
}

/**
 * The values are in lower case, unlike the member names, so the two can't be swapped.
 */
export enum ScheduleType {
  DAILY = 'daily',
  DAILY_AT_TIME = 'daily_at_time',
  WEEKDAYS = 'weekdays',
  CYCLE_BASED = 'cycle_based',
  X_PER_DAY = 'x_per_day',
  AS_NEEDED = 'as_needed',
  RECURRING_INTERVAL = 'recurring_interval',
}

/**
 * Starts on Monday, whereas Date.getDay() gives 0 for Sunday: a position here is not that number.
 */
export enum Weekday {
  MON = 'MON',
  TUE = 'TUE',
  WED = 'WED',
  THU = 'THU',
  FRI = 'FRI',
  SAT = 'SAT',
  SUN = 'SUN',
}
