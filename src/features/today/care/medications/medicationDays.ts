import type { Medication, MedicationIntake } from '@ambrel/api-client';
import {
  addDays,
  formatDate,
  IntakeStatus,
  medicationDay,
  plannedDoses,
  type ScheduleType,
  type MedicationCategory,
} from '@ambrel/domain';

import { dateOfDay } from '@/i18n';

// What is due goes by the calendar on her phone. The service keeps a dose under the UTC day of its moment, which changes
// at four in the afternoon in Los Angeles and at ten in the morning in Sydney. Counted by that, the pill of this
// morning would be asked for again.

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
    ({ medicationId, status }) => medicationId === id && status === IntakeStatus.TAKEN,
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

/** The days under which the service may keep the doses of a day on her calendar. */
export function keptDays(day: string): { from: string; to: string } {
  const start = dateOfDay(day);
  return { from: medicationDay(start), to: medicationDay(new Date(addDays(start, 1).getTime() - 1)) };
}

/** The day on her calendar that an intake belongs to. A day that is not that of its moment was chosen by herself. */
export function dayOfIntake({ date, takenAt }: Pick<MedicationIntake, 'date' | 'takenAt'>): string {
  const moment = takenAt ? new Date(takenAt) : null;
  return moment && medicationDay(moment) === date ? formatDate(moment) : date;
}
