/*
 * Runs the form for adding or editing her baby. The stored record fills the form as text, typing
 * changes only the form, and the measures are parsed again on every render. Saving first refuses
 * invalid measures or a missing birth date, then updates the existing record or creates one, and
 * closes the sheet only on success. Range errors stay hidden until she has tried to save.
 */
import { useBaby, useCreateBaby, useUpdateBaby, type Baby } from '@ambrel/api-client';
import { dateOfDay, type Gender } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { parseTypedNumber, useSave, useSnackbar } from '@/ui';

export const MAX_NAME_LENGTH = 100;
const WEIGHT_G = { least: 200, most: 10_000 };
const LENGTH_CM = { least: 10, most: 70 };

interface BabyForm {
  name: string;
  birthDate: string;
  weight: string;
  length: string;
  gender: Gender | undefined;
}

export function useBabyProfileEditSheet({ onClose }: { onClose: () => void }) {
  const { t, labelled } = useI18nContext();
  const snackbar = useSnackbar();
  const today = useToday();
  const baby = useBaby().data ?? null;
  const { mutateAsync: create } = useCreateBaby();
  const { mutateAsync: update } = useUpdateBaby();
  const { save, isSaving } = useSave();

  // What she has typed outlives the closing of the sheet, until the record itself changes.
  const [form, setForm] = useState(() => formOf(baby));
  const [hasTried, setHasTried] = useState(false);
  const [shownBaby, setShownBaby] = useState(baby);
  // Sets state during the render, which React allows when it is guarded like this: the form is
  // replaced before stale values are painted. Remembering the new record ends the repetition;
  // without that the component would render endlessly.
  if (baby !== shownBaby) {
    setShownBaby(baby);
    setForm(formOf(baby));
    setHasTried(false);
  }

  // Grams are cut to whole numbers before the range is checked: 10000.9 becomes 10000 and passes,
  // 199.9 becomes 199 and fails. The length keeps its decimals.
  const weight = readMeasure(form.weight, WEIGHT_G, Math.trunc);
  const length = readMeasure(form.length, LENGTH_CM);
  // The message is the label with the allowed range, such as 200–10000 for the weight.
  const refusalOf = (measure: Measure, label: string, { least, most }: Range) =>
    hasTried && !measure.isValid ? labelled(label, `${least}–${most}`) : undefined;

  const refuse = (message = t('error.somethingWentWrong')) => snackbar.show({ type: 'error', message });

  // The order decides which message she sees: a bad measure is reported in general words, as its
  // field shows the range, and only then is the birth date asked for.
  const handleSave = async () => {
    setHasTried(true);
    if (!weight.isValid || !length.isValid) return refuse();
    if (!baby && !form.birthDate) return refuse(t('personalization.addBirthDate'));

    const fields = {
      name: form.name.trim().slice(0, MAX_NAME_LENGTH) || undefined,
      birthWeightG: weight.value,
      birthLengthCm: length.value,
      gender: form.gender,
    };
    // The birth date goes along only when a baby is created; an existing one is addressed by its
    // id.
    const send = () =>
      baby ? update({ id: baby.id, ...fields }) : create({ birthDate: form.birthDate, ...fields });
    const messages = {
      success: t(baby ? 'baby.edit.saved' : 'baby.edit.created'),
    };
    // A save that did not succeed leaves the sheet open with her entries.
    if (await save(send, messages)) onClose();
  };

  return {
    isEdit: !!baby,
    isSubmitting: isSaving,
    form,
    // Merges into the latest form, so two changes in a row don't overwrite each other.
    change: (change: Partial<BabyForm>) => setForm((latest) => ({ ...latest, ...change })),
    toggleGender: (gender: Gender) =>
      setForm((latest) => ({ ...latest, gender: gender === latest.gender ? undefined : gender })),
    weightError: refusalOf(weight, t('baby.edit.weightLabel'), WEIGHT_G),
    lengthError: refusalOf(length, t('baby.edit.lengthLabel'), LENGTH_CM),
    birthDateMaxDate: dateOfDay(today),
    handleSave,
  };
}

/**
 * Missing values become empty text, which the inputs can show. The birth date keeps its first ten
 * characters, the day without any time behind it.
 */
const formOf = (baby: Baby | null): BabyForm => ({
  name: baby?.name ?? '',
  birthDate: baby?.birthDate.slice(0, 10) ?? '',
  weight: baby?.birthWeightG?.toString() ?? '',
  length: baby?.birthLengthCm?.toString() ?? '',
  gender: baby?.gender,
});

interface Range {
  least: number;
  most: number;
}

/**
 * An empty field and an unreadable one are told apart: the first is valid without a value, the
 * second blocks saving.
 */
type Measure = { isValid: true; value?: number } | { isValid: false };

/** An empty field is valid and has no value. She may have written the unit behind the number. */
function readMeasure(text: string, { least, most }: Range, round = (value: number) => value): Measure {
  if (!text.trim()) return { isValid: true };
  // Removes only letters at the end, so "3450 g" leaves the number, while letters in front of it
  // stay for the parser to judge.
  const typed = parseTypedNumber(text.replace(/\p{L}+\s*$/u, ''));
  if (typed === null) return { isValid: false };
  const value = round(typed);
  return value >= least && value <= most ? { isValid: true, value } : { isValid: false };
}
