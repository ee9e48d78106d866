import { useCreateMedication, useUpdateMedication, type Medication } from '@ambrel/api-client';
import type { MedicationCategory, MedicationSubcategory, TextKey } from '@ambrel/domain';
import { useState } from 'react';

import { medicationName, useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { haptics, useGoBack, useSave, useSnackbar } from '@/ui';
import {
  emptyValues,
  medicationChange,
  newMedication,
  storedValues,
  valuesOfKind,
  type MedicationFormValues,
} from './formValues';

/** The form of a new medication, or of a stored one. */
export function useAddMedication(stored?: Medication) {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const goBack = useGoBack();
  const today = useToday();
  const [shownName] = useState(() => medicationName(stored?.name ?? '', t));
  const [values, setValues] = useState(() =>
    stored ? { ...storedValues(stored), name: shownName } : emptyValues(today),
  );
  const { mutateAsync: create } = useCreateMedication();
  const { mutateAsync: update } = useUpdateMedication();
  const { save, isSaving } = useSave();

  const set = (changes: Partial<MedicationFormValues>) => setValues((held) => ({ ...held, ...changes }));

  const refuse = (message: TextKey) => {
    haptics.error();
    show({ message: t(message), type: 'error' });
  };

  const handleSubmit = async () => {
    const { name, category, subcategory } = values;
    if (name.trim() === '') return refuse('medications.nameRequired');
    if (!category) return refuse('medications.categoryRequired');
    if (!subcategory) return refuse('medications.subcategoryRequired');

    const isSaved = await save(
      () =>
        stored
          ? update({
              id: stored.id,
              input: medicationChange(stored, name === shownName ? { ...values, name: stored.name } : values),
            })
          : create(newMedication({ ...values, category, subcategory })),
      { failure: 'Failed to save medication. Please try again.' }, // has no text in the catalogs
    );
    if (isSaved) goBack();
  };

  return {
    values,
    set,
    handleCategorySelect: (category: MedicationCategory) => set({ category, subcategory: null }),
    handleSubcategorySelect: (subcategory: MedicationSubcategory) =>
      set({ subcategory, ...valuesOfKind(subcategory, today) }),
    handleSubmit,
    isSubmitting: isSaving,
  };
}
