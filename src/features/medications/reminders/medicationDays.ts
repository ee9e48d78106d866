import type { Medication, MedicationIntake } from '@ambrel/api-client';
import {
  addToDay,
  dateOfDay,
  dayOfIntake,
  IntakeStatus,
  medicationDay,
  plannedDoses,
  type ScheduleType,
  type MedicationCategory,
} from '@ambrel/domain';

export interface MedicationReminder {
  id: string;
  medicationId: string;
  name: string;
  category: MedicationCategory;
  scheduleType: ScheduleType;
  isTaken: boolean;
  currentCount: number;
  targetCount: number;
}

export interface MissedMedication {
  medicationId: string;
  name: string;
}

/** A rhythm reaches back before its start; the medication doesn't. */
export const isDueOn = (medication: Medication, day: string): boolean =>
  (!medication.startDate || medication.startDate.slice(0, 10) <= day) && plannedDoses(medication, day) > 0;

export function reminderOf(
  medication: Medication,
  day: string,
  intakes: MedicationIntake[],
): MedicationReminder {
  const { id, name, category, schedule } = medication;
  const currentCount = intakes.filter(
    (intake) =>
      intake.medicationId === id && intake.status === IntakeStatus.TAKEN && dayOfIntake(intake) === day,
  ).length;
  const targetCount = plannedDoses(medication, day);
  return {
    id: `${id}-reminder`,
    medicationId: id,
    name,
    category,
    scheduleType: schedule.type,
    isTaken: currentCount >= targetCount,
    currentCount,
    targetCount,
  };
}

/** Whether a day asked for it and has no record at all. A pill has no start date: then an earlier dose is its start. */
export function wasMissedOn(medication: Medication, day: string, intakes: MedicationIntake[]): boolean {
  if (!isDueOn(medication, day)) return false;
  const days = intakes
    .filter(({ medicationId }) => medicationId === medication.id)
    .map((intake) => dayOfIntake(intake));
  const hasBegun = !!medication.startDate || days.some((earlier) => earlier < day);
  return hasBegun && !days.includes(day);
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

/** A dose that she takes at this moment. */
export function doseTakenNow() {
  const now = new Date();
  return { date: medicationDay(now), status: IntakeStatus.TAKEN, takenAt: now.toISOString() };
}
