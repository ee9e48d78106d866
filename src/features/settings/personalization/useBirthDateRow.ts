/*
 * Holds the state of the birth date row: the stored day, its wording in the current language, the
 * allowed range and whether the picker is open. A chosen day is sent as midnight UTC.
 */
import { useUpdateBirthDate } from '@ambrel/api-client';
import { dateInWords, dateOfDay } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useUser } from '@/session';
import { useSave } from '@/ui';

const MIN_AGE = 10;
const MAX_AGE = 100;

export function useBirthDateRow() {
  const { t, locale } = useI18nContext();
  // Only the day is kept: '1990-05-17T00:00:00.000Z' becomes '1990-05-17'. Without a user or a
  // date it is ''.
  const birthDay = useUser()?.birthDate?.slice(0, 10) ?? '';
  const [isEditing, setIsEditing] = useState(false);
  // Worked out once per mount, so the picker gets the same Date objects on each render. In 2025
  // the range runs from 1925 to 2015.
  const [limits] = useState(() => ({ minimumDate: yearsAgo(MAX_AGE), maximumDate: yearsAgo(MIN_AGE) }));
  const { mutateAsync: updateBirthDate } = useUpdateBirthDate();
  const { save } = useSave();

  const handleChange = async (day: string) => {
    const isSaved = await save(() => updateBirthDate({ birthDate: `${day}T00:00:00.000Z` }), {
      success: t('snackbar.birthDateSaved'),
      failure: t('snackbar.failedSaveBirthDate'),
    });
    // After a failed save the picker stays open, so she can try again.
    if (isSaved) setIsEditing(false);
  };

  return {
    birthDay,
    shownDate: birthDay && dateInWords(dateOfDay(birthDay), locale, { dateStyle: 'long' }),
    limits,
    isEditing,
    handleEdit: () => setIsEditing(true),
    handleChange,
  };
}

/**
 * The time of day stays as it is. On 29 February, ten years back has no such day, and
 * `setFullYear` rolls over to 1 March.
 */
function yearsAgo(years: number): Date {
  const date = new Date();
  date.setFullYear(date.getFullYear() - years);
  return date;
}
