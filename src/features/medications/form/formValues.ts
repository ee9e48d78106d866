import type { Medication } from '@ambrel/api-client';
import {
  MedicationSubcategory,
  ScheduleType,
  type createMedicationSchema,
  type MedicationCategory,
  type updateMedicationSchema,
} from '@ambrel/domain';
import type { z } from 'zod';

import { changedFields } from '@/ui';
import { SUBCATEGORY_FORM_VARIANT } from '../schedule/formVariants';
import {
  buildSchedule,
  DEFAULT_SCHEDULE_FIELDS,
  extractScheduleFields,
  wholeNumber,
  type ScheduleFields,
} from '../schedule/scheduleFields';

export interface MedicationFormValues extends ScheduleFields {
  name: string;
  category: MedicationCategory | null;
  subcategory: MedicationSubcategory | null;
  dosage: string;
  product: string;
  /** The first day, the day of insertion or the last injection. */
  startDate: string;
  /** Empty for a course without an end. */
  endDate: string;
  /** A combined pill with a break. */
  cocCycleMode: boolean;
}

export const emptyValues = (today: string): MedicationFormValues => ({
  ...DEFAULT_SCHEDULE_FIELDS,
  name: '',
  category: null,
  subcategory: null,
  dosage: '',
  product: '',
  startDate: today,
  endDate: '',
  cocCycleMode: false,
});

export const storedValues = (medication: Medication): MedicationFormValues => ({
  ...extractScheduleFields(medication),
  name: medication.name,
  category: medication.category,
  subcategory: medication.subcategory,
  dosage: medication.dosage ?? '',
  product: medication.product ?? '',
  startDate: medication.startDate?.slice(0, 10) ?? '',
  endDate: medication.endDate?.slice(0, 10) ?? '',
  cocCycleMode:
    medication.subcategory === MedicationSubcategory.COC &&
    medication.schedule.type === ScheduleType.CYCLE_BASED,
});

/** What a kind of medication begins with, whatever was chosen or typed for another kind. */
export function valuesOfKind(
  subcategory: MedicationSubcategory,
  today: string,
): Partial<MedicationFormValues> {
  const isPatch = subcategory === MedicationSubcategory.PATCH;
  const rhythm = isPatch ? { daysOn: '7', daysOff: '0' } : { daysOn: '21', daysOff: '7' };
  const { countPerDay, intervalDays } = DEFAULT_SCHEDULE_FIELDS;
  return { ...rhythm, countPerDay, intervalDays, startDate: today, endDate: '', cocCycleMode: false };
}

type ValuesOfKind = MedicationFormValues & { subcategory: MedicationSubcategory };

/** Without a break a pill is simply taken every day. */
function scheduleOf(values: ValuesOfKind) {
  const hasBreak = values.cocCycleMode && wholeNumber(values.daysOff) !== 0;
  const formVariant = hasBreak ? 'cyclic' : SUBCATEGORY_FORM_VARIANT[values.subcategory];
  return buildSchedule({ ...values, formVariant });
}

export function newMedication(
  values: ValuesOfKind & { category: MedicationCategory },
): z.input<typeof createMedicationSchema> {
  const { category, subcategory, startDate, endDate } = values;
  const formVariant = SUBCATEGORY_FORM_VARIANT[subcategory];
  return {
    name: values.name.trim(),
    category,
    subcategory,
    schedule: scheduleOf(values),
    startDate: formVariant === 'daily_pill' ? undefined : startDate,
    endDate: (formVariant === 'course' && endDate) || undefined,
    dosage: values.dosage.trim() || undefined,
    product: values.product.trim() || undefined,
  };
}

/** What an edit sends. A schedule that she left alone stays as it is stored, also one that this form has no fields for. */
export function medicationChange(
  stored: Medication,
  edited: MedicationFormValues,
): z.input<typeof updateMedicationSchema> {
  const { subcategory } = stored;
  const isCourse = SUBCATEGORY_FORM_VARIANT[subcategory] === 'course';
  const inputOf = (values: MedicationFormValues) => ({
    name: values.name.trim(),
    schedule: scheduleOf({ ...values, subcategory }),
    dosage: values.dosage.trim() || null,
    product: values.product.trim() || null,
    endDate: (isCourse && values.endDate) || undefined,
  });
  return changedFields(inputOf(edited), inputOf(storedValues(stored)));
}
