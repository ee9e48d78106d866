import { addToDay, dateOfDay, formatDate } from './dates';
import { IntakeStatus, MedicationCategory, MedicationSubcategory } from './enums/medication';

export const SUBCATEGORY_TO_CATEGORY: Readonly<Record<MedicationSubcategory, MedicationCategory>> = {
  COC: MedicationCategory.CONTRACEPTION,
  POP: MedicationCategory.CONTRACEPTION,
  PATCH: MedicationCategory.CONTRACEPTION,
  RING: MedicationCategory.CONTRACEPTION,
  IUD_HORMONAL: MedicationCategory.CONTRACEPTION,
  IUD_COPPER: MedicationCategory.CONTRACEPTION,
  IMPLANT: MedicationCategory.CONTRACEPTION,
  INJECTION: MedicationCategory.CONTRACEPTION,
  VITAMIN_D: MedicationCategory.SUPPLEMENT,
  IRON: MedicationCategory.SUPPLEMENT,
  OMEGA_3: MedicationCategory.SUPPLEMENT,
  FOLIC_ACID: MedicationCategory.SUPPLEMENT,
  MULTIVITAMIN: MedicationCategory.SUPPLEMENT,
  OTHER_SUPPLEMENT: MedicationCategory.SUPPLEMENT,
  ANTIBIOTIC: MedicationCategory.MEDICATION,
  HORMONE: MedicationCategory.MEDICATION,
  THYROID: MedicationCategory.MEDICATION,
  OTHER_MEDICATION: MedicationCategory.MEDICATION,
};

export const DAILY_INTAKE_SUBCATEGORIES: readonly MedicationSubcategory[] = [
  MedicationSubcategory.COC,
  MedicationSubcategory.POP,
];

export const EMERGENCY_COOLDOWN_HOURS = 72;
export const MAX_BACKFILL_DAYS = 365;

/** How long after its time an intake is not late yet. */
export const LATE_GRACE_HOURS: Readonly<Partial<Record<MedicationSubcategory, number>>> = { COC: 12, POP: 3 };
export const DEFAULT_LATE_GRACE_HOURS = 1;

/**
 * The day under which a medication intake is kept. Unlike everything else, that is the UTC day: the stored intakes and
 * the service go by it. Whoever dates an intake, or looks for the intakes of today, asks here.
 */
export function medicationDay(instant: Date = new Date()): string {
  return instant.toISOString().slice(0, 10);
}

interface StoredIntake {
  date: string;
  takenAt?: string;
}

/**
 * The day on her own calendar that an intake counts for: what is due goes by that. The UTC day changes at four in the
 * afternoon in Los Angeles and at ten in the morning in Sydney, and this morning's pill would be asked for again. A day
 * that is not the one of its moment was chosen by herself, and stays. `calendarDay` says which day an instant is on
 * where she is; without it, that is where this device is.
 */
export function dayOfIntake({ date, takenAt }: StoredIntake, calendarDay = formatDate): string {
  const moment = takenAt ? new Date(takenAt) : null;
  return moment && medicationDay(moment) === date ? calendarDay(moment) : date;
}

interface DaySpan {
  from: string;
  to: string;
}

/** The days under which the service may keep the doses of some days on her calendar. */
export const intakeDays = ({ from, to }: DaySpan): DaySpan => ({
  from: medicationDay(dateOfDay(from)),
  to: medicationDay(new Date(dateOfDay(addToDay(to, 1)).getTime() - 1)),
});

/** How many doses she has taken for a day of her calendar. */
export const dosesTaken = (intakes: (StoredIntake & { status: IntakeStatus })[], day: string): number =>
  intakes.filter((intake) => intake.status === IntakeStatus.TAKEN && dayOfIntake(intake) === day).length;

/** A dose that she takes at this moment: for today, or for the day of the reminder that she answers after midnight. */
export function doseTakenNow(day?: string) {
  const now = new Date();
  const dose = { date: day ?? medicationDay(now), status: IntakeStatus.TAKEN, takenAt: now.toISOString() };
  if (!day || dayOfIntake(dose) === day) return dose;
  return { date: day, status: IntakeStatus.TAKEN }; // its time would put it on today
}
