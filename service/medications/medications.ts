import { randomUUID } from 'node:crypto';

import type { Medication, MedicationIntake } from '@ambrel/api-client';
import {
  addToDay,
  dayOfIntake,
  IntakeStatus,
  ScheduleType,
  type createMedicationSchema,
  type logIntakeSchema,
  type updateMedicationSchema,
} from '@ambrel/domain';
import type { z } from 'zod';

import { table, type Records } from '../store';

/** A medication, and when she was to take it. */
export interface StoredMedication extends Medication {
  createdOn: string;
  /** The first day on which a paused or archived medication was not to be taken. */
  stoppedOn?: string;
  /** Earlier pauses, both ends included. They ask for no dose. */
  pauses: { startDate: string; endDate: string }[];
}

export const medications = table<StoredMedication>('medications');
export const medicationIntakes = table<MedicationIntake>('medication-intakes');

/** A course ends by itself after its last day. */
export const isActive = (medication: StoredMedication, today: string): boolean =>
  medication.isActive && (medication.endDate === undefined || today <= medication.endDate);

export function toMedication(
  medication: StoredMedication,
  intakes: MedicationIntake[],
  today: string,
): Medication {
  const { createdOn: _createdOn, stoppedOn: _stoppedOn, pauses: _pauses, ...shown } = medication;
  const isInjection = medication.schedule.type === ScheduleType.RECURRING_INTERVAL;
  return {
    ...shown,
    isActive: isActive(medication, today),
    // the next injection is counted from the last one
    ...(isInjection && { startDate: lastDay(medication, intakes) }),
  };
}

const lastDay = ({ id, startDate }: StoredMedication, intakes: MedicationIntake[]): string | undefined =>
  intakes
    .filter((intake) => intake.medicationId === id && isTaken(intake))
    .reduce((last, { date }) => (last && last > date ? last : date), startDate);

export function addMedication(
  records: Records<StoredMedication>,
  input: z.output<typeof createMedicationSchema>,
  today: string,
): StoredMedication {
  const id = randomUUID();
  return records.put(id, { id, ...input, isActive: true, createdOn: today, pauses: [] });
}

/** An absent field keeps its value, null clears it. */
export function changeMedication(
  medication: StoredMedication,
  change: z.output<typeof updateMedicationSchema>,
  today: string,
): StoredMedication {
  const changed = withoutNulls({ ...medication, ...change }) as StoredMedication;
  const wasActive = isActive(medication, today);
  if (wasActive === isActive(changed, today)) return changed;
  if (wasActive) return { ...changed, stoppedOn: today };

  const startDate = stoppedOn(medication) ?? today;
  const pause = { startDate, endDate: addToDay(today, -1) };
  return { ...changed, stoppedOn: undefined, pauses: [...medication.pauses, pause] };
}

export const startedOn = ({ startDate, createdOn }: StoredMedication): string => startDate ?? createdOn;

/** Whether a day since its start asks for it at all: it is neither paused nor over. */
export function isInUse(medication: StoredMedication, day: string): boolean {
  const stop = stoppedOn(medication);
  return (
    (stop === undefined || day < stop) &&
    !medication.pauses.some(({ startDate, endDate }) => startDate <= day && day <= endDate)
  );
}

/** The first day on which it was no longer to be taken, where one is known. */
const stoppedOn = ({ stoppedOn: stop, endDate }: StoredMedication): string | undefined =>
  [stop, endDate && addToDay(endDate, 1)].filter((day) => day !== undefined && day !== '').sort()[0];

export function addIntake(
  records: Records<MedicationIntake>,
  medicationId: string,
  input: z.output<typeof logIntakeSchema>,
): MedicationIntake {
  const id = randomUUID();
  return records.put(id, { id, medicationId, ...input });
}

/** Her intakes by the days of her own calendar, which is how doses are due. They are kept by other days. */
export const byCalendarDay = (
  intakes: MedicationIntake[],
  calendarDay: (instant: Date) => string,
): MedicationIntake[] => intakes.map((intake) => ({ ...intake, date: dayOfIntake(intake, calendarDay) }));

export const isTaken = ({ status }: MedicationIntake): boolean =>
  status === IntakeStatus.TAKEN || status === IntakeStatus.LATE;

const withoutNulls = (record: object) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== null));
