import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useEffect, useRef } from 'react';

import type { DatePickerProps } from './datePickerProps';
import { useShut } from './shut';

/** The phone's own dialog for a day or a time, open as long as this is mounted. It would stand over the lock screen. */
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

  const { isAway, isLocked } = useShut();
  useEffect(() => {
    // The phone may refuse it once she is away. Then the lock closes it.
    if (isAway || isLocked) DateTimePickerAndroid.dismiss(mode).catch(() => {});
  }, [mode, isAway, isLocked]);

  return null;
}
