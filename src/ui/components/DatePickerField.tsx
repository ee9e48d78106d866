import { useI18nContext } from '@/i18n';
import { DatePicker } from '@/platform/DatePicker';
import { PickerField } from './PickerField';
import { useDatePickerField } from './useDatePickerField';

interface DatePickerFieldProps {
  /** A calendar day, or empty. */
  value: string | null | undefined;
  onChange: (day: string) => void;
  label?: string;
  placeholder?: string;
  minimumDate?: Date;
  maximumDate?: Date;
}

export function DatePickerField({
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
