import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useRef } from 'react';

import type { DatePickerProps } from './datePickerProps';

/** The phone's own date dialog, open as long as this is mounted. */
export function DatePicker({ value = new Date(), minimumDate, maximumDate, onChange }: DatePickerProps) {
  const report = useRef(onChange);
  useEffect(() => {
    report.current = onChange;
  });

  useEffect(() => {
    DateTimePickerAndroid.open({
      mode: 'date',
      display: 'spinner',
      value,
      minimumDate,
      maximumDate,
      onChange: (event, date) => report.current(event, date),
    });
    return () => void DateTimePickerAndroid.dismiss('date');
    // eslint-disable-next-line react-hooks/exhaustive-deps -- every call opens another dialog
  }, []);

  return null;
}
