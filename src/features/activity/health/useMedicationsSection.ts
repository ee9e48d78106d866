/*
 * Turns the active medications into items that are ready to show, with name, category and schedule
 * as text in her language. It also passes on the state of the request and opens the screen for
 * adding one.
 */
import { couldNotLoad, useActiveMedications } from '@ambrel/api-client';
import type { MedicationCategory } from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { formatSchedule } from '@/features/medications';
import { medicationName, type I18nContextValue } from '@/i18n';
import { useLastTime } from '@/platform/lastTime';

export interface MedicationSectionItem {
  id: string;
  name: string;
  category: MedicationCategory;
  categoryLabel: string;
  /** Empty for a schedule that we don't know. */
  scheduleLabel: string;
  dosage?: string;
}

/**
 * The list falls back to an empty array until there is data, so callers have to look at isLoading
 * and hasFailed before they call it empty. usualCount reads asked.data instead, so that a missing
 * answer is handed on as undefined and not as a count of 0.
 */
export function useMedicationsSection(t: I18nContextValue['t']) {
  const router = useRouter();
  const asked = useActiveMedications();
  const { data = [], isLoading, refetch } = asked;
  return {
    /** How many there will be. */
    usualCount: useLastTime('medications', asked.data?.length) ?? 1,
    medications: data.map(({ id, name, category, schedule, dosage }): MedicationSectionItem => ({
      id,
      name: medicationName(name, t),
      category,
      categoryLabel: t(getCategoryKey(category)),
      scheduleLabel: formatSchedule(schedule, t),
      dosage,
    })),
    isLoading,
    hasFailed: couldNotLoad(asked),
    refetch,
    handleAddMedication: () => router.push('/(app)/add-medication'),
  };
}

/**
 * "as const" keeps the exact keys as the type, where a plain template would widen to string.
 */
const getCategoryKey = (category: MedicationCategory) => `medications.category.${category}` as const;
