import type {
  backfillIntakesSchema,
  createMedicationSchema,
  IntakeStatus,
  logIntakeSchema,
  MedicationCategory,
  medicationScheduleSchema,
  MedicationSubcategory,
  updateIntakeSchema,
  updateMedicationSchema,
} from '@ambrel/domain';
import { useQuery, type QueryClient } from '@tanstack/react-query';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { createOnce } from '../createOnce';
import { path } from '../path';
import { EMERGENCY_STATUS_KEY, INTAKES_KEY, INTAKES_OF_SEVERAL_KEY, MEDICATIONS_KEY } from '../queryKeys';
import { read } from '../read';

export type MedicationSchedule = z.output<typeof medicationScheduleSchema>;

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

export interface MedicationAdherence {
  /** Days in a row taken as planned. */
  currentStreak: number;
  /** Shares from 0 to 1 of the last 7 and 30 days. Null while there is nothing to measure. */
  adherence7: number | null;
  adherence30: number | null;
}

export interface EmergencyContraceptionStatus {
  /** An emergency dose was recorded a short while ago. */
  onCooldown: boolean;
  cooldownEndsAt?: string;
  /** The last emergency dose. */
  takenAt?: string;
}

/** What changes about one record. */
interface Change<Shape extends z.ZodType> {
  id: string;
  input: z.input<Shape>;
}

/** Active and archived. */
export const useMedications = () => useQuery({ queryKey: MEDICATIONS_KEY, queryFn: readMedications });

const readMedications = () => read<Medication[]>('/medications');

export const useActiveMedications = ({ enabled = true } = {}) =>
  useQuery({
    queryKey: [...MEDICATIONS_KEY, 'active'],
    queryFn: () => read<Medication[]>('/medications/active'),
    enabled,
  });

export const useMedication = (id: string) =>
  useQuery({
    queryKey: [...MEDICATIONS_KEY, id],
    queryFn: () => read<Medication>(path`/medications/${id}`),
    enabled: id !== '',
  });

export const useMedicationIntakes = (id: string, { from, to }: { from: string; to: string }) =>
  useQuery({
    queryKey: [...INTAKES_KEY, id, from, to],
    queryFn: () => read<MedicationIntake[]>(path`/medications/${id}/intakes`, { from, to }),
    enabled: id !== '',
  });

/** The intakes of several medications in one list. If one of them can't be had, there is none. */
export const useIntakesOfMedications = (ids: string[], { from, to }: { from: string; to: string }) =>
  useQuery({
    queryKey: [...INTAKES_OF_SEVERAL_KEY, { ids, from, to }],
    queryFn: async () => {
      const lists = ids.map((id) => read<MedicationIntake[]>(path`/medications/${id}/intakes`, { from, to }));
      return (await Promise.all(lists)).flat();
    },
    enabled: ids.length > 0,
  });

export const useMedicationAdherence = (id: string) =>
  useQuery({
    queryKey: [...MEDICATIONS_KEY, id, 'adherence'],
    queryFn: () => read<MedicationAdherence>(path`/medications/${id}/adherence`),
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

export const logIntake = async ({ id, input }: Change<typeof logIntakeSchema>) =>
  (await apiClient.post<MedicationIntake>(path`/medications/${id}/intakes`, input)).data;

export const useLogIntake = () => useChange('medication', logIntake, { write: addToLists });

/** Until the lists are fetched again, the dose would seem to be due, and a second press would record it twice. */
function addToLists(cache: QueryClient, intake: MedicationIntake): void {
  for (const { queryKey } of cache.getQueryCache().findAll({ queryKey: INTAKES_OF_SEVERAL_KEY })) {
    const { ids, from, to } = queryKey.at(-1) as { ids: string[]; from: string; to: string };
    if (ids.includes(intake.medicationId) && from <= intake.date && intake.date <= to)
      cache.setQueryData<MedicationIntake[]>(queryKey, (list) => list && [...list, intake]);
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
    queryFn: () => read<EmergencyContraceptionStatus>('/medications/emergency-contraception'),
  });

export const useLogEmergencyContraception = () =>
  useChange(
    'emergencyDose',
    async () =>
      (await apiClient.post<EmergencyContraceptionStatus>('/medications/emergency-contraception')).data,
  );
