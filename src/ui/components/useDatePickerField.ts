/*
 * Keeps a date field's open state and converts between the stored day and the `Date` that a picker
 * needs. Any answer closes the picker, but a day is passed on only when the event is 'set' and
 * brings a date.
 */
import { dateInWords, formatDate } from '@ambrel/domain';
import { useState } from 'react';

interface DatePickerFieldState {
  /** A calendar day, or empty. */
  value: string | null | undefined;
  onChange: (day: string) => void;
  locale?: string;
}

export function useDatePickerField({ value, onChange, locale }: DatePickerFieldState) {
  const [showPicker, setShowPicker] = useState(false);

  return {
    dateValue: value ? parseDateString(value) : undefined,
    showPicker,
    displayText: value ? toLongForm(parseDateString(value), locale) : '',
    handleOpen: () => setShowPicker(true),
    handleDismiss: () => setShowPicker(false),
    handleChange: (event: { type: string }, date?: Date) => {
      setShowPicker(false);
      if (event.type === 'set' && date) onChange(formatDate(date));
    },
  };
}

/** The local midnight of a calendar day; now for anything else. */
export function parseDateString(text: string | null | undefined): Date {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(text ?? '') ?? [];
  // Built from its parts, because `new Date('1990-03-05')` means midnight in UTC, which is still
  // March 4 west of Greenwich. A day past the month's end rolls over: "2023-02-31" becomes March
  // 3.
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : new Date();
}

function toLongForm(date: Date, locale = 'en'): string {
  const form = { year: 'numeric', month: 'long', day: 'numeric' } as const;
  try {
    return dateInWords(date, locale, form);
  } catch {
    return dateInWords(date, 'en', form); // the platform doesn't know the language
  }
}
