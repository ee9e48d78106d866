import {
  dosesTaken,
  doseTakenNow,
  formatDate,
  intakeDays,
  IntakeStatus,
  MedicationCategory,
  MedicationSubcategory,
  plannedDoses,
  Weekday,
  type backfillIntakesSchema,
  type createMedicationSchema,
  type logIntakeSchema,
  type medicationScheduleSchema,
  type ScheduleType,
  type updateIntakeSchema,
  type updateMedicationSchema,
} from '@ambrel/domain';
import { queryOptions, useQueries, useQuery, type QueryClient } from '@tanstack/react-query';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { inTurn } from '../inTurn';
import { createOnce, doOnce } from '../once';
import { path } from '../path';
import { queryClient } from '../queryCache';
import { EMERGENCY_STATUS_KEY, INTAKES_KEY, MEDICATIONS_KEY } from '../queryKeys';
import { read } from '../read';
import {
  anyOf,
  day,
  flag,
  instant,
  list,
  needed,
  number,
  oneOf,
  optional,
  or,
  record,
  text,
  type Reader,
} from '../records';

export type MedicationSchedule = z.output<typeof medicationScheduleSchema>;

const asSchedule: Reader<MedicationSchedule> = (sent) => {
  const schedule = or(record<{ type: string }>({ type: or(text, '') }), { type: '' })(sent);
  const parts = SCHEDULE_PARTS[schedule.type as ScheduleType] ?? {}; // one that we don't know plans no doses
  return or(record<object>(parts), {})(schedule) as MedicationSchedule;
};

const SCHEDULE_PARTS: Record<ScheduleType, Record<string, Reader<unknown>>> = {
  daily: {},
  daily_at_time: { times: list(text) },
  weekdays: { days: list(oneOf(Weekday)) },
  cycle_based: { daysOn: or(number, 1), daysOff: or(number, 0) },
  x_per_day: { count: or(number, 1) },
  as_needed: {},
  recurring_interval: { intervalDays: or(number, 1) },
};

/** A medication, a supplement or a contraceptive course. */
export interface Medication {
  id: string;
  name: string;
  category: MedicationCategory;
  subcategory: MedicationSubcategory;
  schedule: MedicationSchedule;
  dosage?: string;
  /** The brand, as she wrote it. */
  product?: string;
  /** The first day of a course or cycle, the day of insertion, or the last injection. */
  startDate?: string;
  endDate?: string;
  /** False while it is paused and once it is archived. */
  isActive: boolean;
}

export const asMedication = record<Medication>({
  id: needed(text),
  name: or(text, ''),
  category: needed(anyOf(MedicationCategory)),
  subcategory: needed(anyOf(MedicationSubcategory)),
  schedule: asSchedule,
  dosage: optional(text),
  product: optional(text),
  startDate: optional(day),
  endDate: optional(day),
  isActive: flag,
});

export interface MedicationIntake {
  id: string;
  medicationId: string;
  /** The day that the intake counts for. */
  date: string;
  status: IntakeStatus;
  /** The time that the schedule had planned, such as "08:30". */
  scheduledTime?: string;
  takenAt?: string;
}

export const asIntake = record<MedicationIntake>({
  id: needed(text),
  medicationId: or(text, ''),
  date: needed(day),
  status: needed(anyOf(IntakeStatus)),
  scheduledTime: optional(text),
  takenAt: optional(instant),
});

export interface MedicationAdherence {
  /** Days in a row taken as planned. */
  currentStreak: number;
  /** Shares from 0 to 1 of the last 7 and 30 days. Null while there is nothing to measure. */
  adherence7: number | null;
  adherence30: number | null;
}

const asAdherence = record<MedicationAdherence>({
  currentStreak: or(number, 0),
  adherence7: number,
  adherence30: number,
});

export interface EmergencyContraceptionStatus {
  /** An emergency dose was recorded a short while ago. */
  onCooldown: boolean;
  cooldownEndsAt?: string;
  /** The last emergency dose. */
  takenAt?: string;
}

const asEmergencyStatus = record<EmergencyContraceptionStatus>({
  onCooldown: flag,
  cooldownEndsAt: optional(instant),
  takenAt: optional(instant),
});

/** What changes about one record. */
interface Change<Shape extends z.ZodType> {
  id: string;
  input: z.input<Shape>;
}

/** Active and archived. */
export const useMedications = () => useQuery({ queryKey: MEDICATIONS_KEY, queryFn: readMedications });

const readMedications = () => read('/medications', list(asMedication));
const readMedication = (id: string) => read(path`/medications/${id}`, needed(asMedication));
const readIntakes = (id: string, { from, to }: { from: string; to: string }) =>
  read(path`/medications/${id}/intakes`, list(asIntake), { from, to });

export const useActiveMedications = ({ enabled = true } = {}) =>
  useQuery({
    queryKey: [...MEDICATIONS_KEY, 'active'],
    queryFn: () => read('/medications/active', list(asMedication)),
    enabled,
  });

export const useMedication = (id: string) =>
  useQuery({
    queryKey: [...MEDICATIONS_KEY, id],
    queryFn: () => readMedication(id),
    enabled: id !== '',
  });

const intakesQuery = (id: string, { from, to }: { from: string; to: string }) =>
  queryOptions({ queryKey: [...INTAKES_KEY, id, from, to], queryFn: () => readIntakes(id, { from, to }) });

export const useMedicationIntakes = (id: string, days: { from: string; to: string }) =>
  useQuery({ ...intakesQuery(id, days), enabled: id !== '' });

/** Those of several medications, one answer for each. */
export const useIntakesOfMedications = (ids: string[], days: { from: string; to: string }) =>
  useQueries({ queries: ids.map((id) => intakesQuery(id, days)) });

export const useMedicationAdherence = (id: string) =>
  useQuery({
    queryKey: [...MEDICATIONS_KEY, id, 'adherence'],
    queryFn: () => read(path`/medications/${id}/adherence`, needed(asAdherence)),
    enabled: id !== '',
  });

export const useCreateMedication = () =>
  useChange('medication', (medication: z.input<typeof createMedicationSchema>) =>
    createOnce({
      what: medication,
      send: async () => (await apiClient.post<Medication>('/medications', medication)).data,
      list: readMedications,
    }),
  );

export const useUpdateMedication = () =>
  useChange(
    'medication',
    async ({ id, input }: Change<typeof updateMedicationSchema>) =>
      (await apiClient.patch<Medication>(path`/medications/${id}`, input)).data,
  );

/** Archives it. Its intakes stay. */
export const useDeactivateMedication = () =>
  useChange('medication', async (id: string) => void (await apiClient.delete(path`/medications/${id}`)));

type NewIntake = Change<typeof logIntakeSchema>;

const sendIntake = async ({ id, input }: NewIntake) =>
  (await apiClient.post<MedicationIntake>(path`/medications/${id}/intakes`, input)).data;

/**
 * What two attempts at the same dose have in common. Their times differ. How many doses a screen has shown her counts too: once
 * she has seen the one that the first attempt stored, she means the next.
 */
const whatItSays = ({ id, input: { date, status } }: NewIntake) => ({
  medicationId: id,
  date,
  status,
  shown: countShown(id, date),
});

function countShown(medicationId: string, date: string): number {
  const queryKey = [...INTAKES_KEY, medicationId];
  const shown = queryClient
    .getQueriesData<MedicationIntake[]>({ queryKey })
    .flatMap(([, intakes = []]) => intakes);
  return new Set(shown.filter((intake) => intake.date === date).map(({ id }) => id)).size;
}

interface Dose {
  id: string;
  /** That of a reminder from before midnight. Otherwise it is today's. */
  day?: string;
}

/**
 * Writes down a planned dose that she takes now. Null when the day has all of them already: she has ticked it off on a
 * notification, on another device, or a moment ago without an answer.
 */
export const takeDose = ({ id, day }: Dose) =>
  inTurn('intakes', () => {
    const due = day ?? formatDate(new Date());
    const intake = { id, input: doseTakenNow(day) };
    let isDone = false;
    return createOnce<MedicationIntake | null>({
      what: whatItSays(intake),
      send: async () => (isDone ? null : sendIntake(intake)),
      async list() {
        const [medication, intakes] = await Promise.all([
          readMedication(id),
          readIntakes(id, intakeDays({ from: due, to: due })),
        ]);
        isDone = dosesTaken(intakes, due) >= Math.max(plannedDoses(medication, due), 1);
        return intakes;
      },
    });
  });

export const useTakeDose = () => useChange('medication', takeDose, { write: addToLists });

/** For what has no plan, and for a day that is over. */
export const useLogIntake = () =>
  useChange(
    'medication',
    (intake: NewIntake) =>
      inTurn('intakes', () =>
        createOnce({
          what: whatItSays(intake),
          send: () => sendIntake(intake),
          list: () => readIntakes(intake.id, { from: intake.input.date, to: intake.input.date }),
        }),
      ),
    { write: addToLists },
  );

/** Until the lists are fetched again, the dose would seem to be due, and a second press would record it twice. */
function addToLists(cache: QueryClient, answer: MedicationIntake | null): void {
  const intake = asIntake(answer);
  if (!intake) return;
  const ofMedication = { queryKey: [...INTAKES_KEY, intake.medicationId] };
  for (const { queryKey } of cache.getQueryCache().findAll(ofMedication)) {
    const [from, to] = queryKey.slice(-2) as string[];
    if (from! <= intake.date && intake.date <= to!)
      cache.setQueryData<MedicationIntake[]>(
        queryKey,
        (list) => list && [...list.filter(({ id }) => id !== intake.id), intake],
      );
  }
}

/** Corrects one intake; `id` is the intake's own. */
export const useUpdateIntake = () =>
  useChange(
    'medication',
    async ({ id, input }: Change<typeof updateIntakeSchema>) =>
      (await apiClient.patch<MedicationIntake>(path`/medications/intakes/${id}`, input)).data,
  );

/** Answers how many intakes were written. */
export const useBackfillIntakes = () =>
  useChange(
    'medication',
    async ({ id, input }: Change<typeof backfillIntakesSchema>) =>
      (await apiClient.post<{ count: number }>(path`/medications/${id}/backfill`, input)).data,
  );

export const useEmergencyContraceptionStatus = () =>
  useQuery({
    queryKey: EMERGENCY_STATUS_KEY,
    queryFn: readEmergencyStatus,
  });

const readEmergencyStatus = () => read('/medications/emergency-contraception', needed(asEmergencyStatus));

export const useLogEmergencyContraception = () =>
  useChange('emergencyDose', () =>
    doOnce({
      send: () => apiClient.post('/medications/emergency-contraception'),
      hasHappened: async () => (await readEmergencyStatus()).onCooldown,
    }),
  );
