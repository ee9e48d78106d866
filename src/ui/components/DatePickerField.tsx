/*
 * Joins the common field look with the platform's date picker. The hook takes the value, the
 * change handler and the locale, and gives back the text to show, the date for the picker and
 * whether it is open. PickerField draws the field, reports a tap through handleOpen and, while the
 * picker is open, calls the render function with the name and style the picker should wear.
 */
import type { Ref } from 'react';
import type { View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { DatePicker } from '@/platform/DatePicker';
import { PickerField } from './PickerField';
import { useDatePickerField } from './useDatePickerField';

interface DatePickerFieldProps {
  ref?: Ref<View>;
  /** A calendar day, or empty. */
  value: string | null | undefined;
  onChange: (day: string) => void;
  label?: string;
  /**
   * Without one the field asks for a birth date, so a field for any other day needs its own.
   */
  placeholder?: string;
  /**
   * The bounds go to the picker alone; the hook that makes the shown text doesn't get them.
   */
  minimumDate?: Date;
  maximumDate?: Date;
}

export function DatePickerField({
  ref,
  value,
  onChange,
  label,
  placeholder,
  minimumDate,
  maximumDate,
}: DatePickerFieldProps) {
  const { t, locale } = useI18nContext();
  const { dateValue, showPicker, displayText, handleOpen, handleChange } = useDatePickerField({
    value,
    onChange,
    locale,
  });

  return (
    <PickerField
      ref={ref}
      label={label}
      placeholder={placeholder ?? t('personalization.addBirthDate')}
      displayText={displayText}
      onOpen={handleOpen}
      renderPicker={
        showPicker &&
        ((look) => (
          <DatePicker
            value={dateValue}
            minimumDate={minimumDate}
            maximumDate={maximumDate}
            onChange={handleChange}
            {...look}
          />
        ))
      }
    />
  );
}
