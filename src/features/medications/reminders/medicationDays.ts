import type { Medication, MedicationIntake } from '@ambrel/api-client';
import {
  dayOfIntake,
  dosesTaken,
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

/** A rhythm reaches back before its start, and on after its end; the medication doesn't. */
export const isDueOn = (medication: Medication, day: string): boolean =>
  (!medication.startDate || medication.startDate.slice(0, 10) <= day) &&
  (!medication.endDate || day <= medication.endDate.slice(0, 10)) &&
  plannedDoses(medication, day) > 0;

export function reminderOf(
  medication: Medication,
  day: string,
  intakes: MedicationIntake[],
): MedicationReminder {
  const { id, name, category, schedule } = medication;
  const currentCount = dosesTaken(
    intakes.filter(({ medicationId }) => medicationId === id),
    day,
  );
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
