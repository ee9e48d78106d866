/*
 * Joins `useTimePickerField`, which keeps the open state and converts between text and `Date`, to
 * `PickerField`, which gets the text to show and a function that renders the picker. While the
 * picker is closed, `false` is passed instead of that function.
 */
import { DatePicker } from '@/platform/DatePicker';
import { PickerField } from './PickerField';
import { useTimePickerField } from './useTimePickerField';

interface TimePickerFieldProps {
  /** A time of day, "07:05", or empty. */
  value: string;
  onChange: (time: string) => void;
  label?: string;
  placeholder?: string;
}

export function TimePickerField({ value, onChange, label, placeholder = '--:--' }: TimePickerFieldProps) {
  const { timeValue, showPicker, displayText, handleOpen, handleChange } = useTimePickerField({
    value,
    onChange,
  });

  return (
    <PickerField
      label={label}
      placeholder={placeholder}
      displayText={displayText}
      onOpen={handleOpen}
      renderPicker={
        showPicker &&
        ((look) => <DatePicker mode="time" value={timeValue} onChange={handleChange} {...look} />)
      }
    />
  );
}
