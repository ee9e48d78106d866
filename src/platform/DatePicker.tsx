import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useRef } from 'react';

import type { DatePickerProps } from './datePickerProps';

/** The phone's own dialog for a day or a time, open as long as this is mounted. */
export function DatePicker({
  mode = 'date',
  value = new Date(),
  minimumDate,
  maximumDate,
  onChange,
}: DatePickerProps) {
  const report = useRef(onChange);
  useEffect(() => {
    report.current = onChange;
  });

  useEffect(() => {
    DateTimePickerAndroid.open({
      mode,
      is24Hour: true,
      display: 'spinner',
      value,
      minimumDate,
      maximumDate,
      onChange: (event, date) => report.current(event, date),
    });
    return () => void DateTimePickerAndroid.dismiss(mode);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- every call opens another dialog
  }, []);

  return null;
}
