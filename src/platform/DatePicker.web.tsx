import { dateOfDay, formatDate } from '@ambrel/domain';
import { useEffect, useRef, type CSSProperties } from 'react';

import type { DatePickerProps } from './datePickerProps';

const OWN_STYLE = {
  boxSizing: 'border-box',
  borderStyle: 'solid',
  outline: 'none',
  fontFamily: 'system-ui, sans-serif',
} as const;

/** A date field of the browser, with its calendar open. */
export function DatePicker({
  value,
  minimumDate,
  maximumDate,
  onChange,
  accessibilityLabel,
  style,
}: DatePickerProps) {
  const input = useRef<HTMLInputElement>(null);
  // What is typed passes through other days on its way to the one that is meant, so it counts when she is done.
  const isTyping = useRef(false);

  useEffect(() => {
    input.current?.focus();
    try {
      input.current?.showPicker();
    } catch {
      // the browser lets her type only
    }
  }, []);

  const finish = () => {
    const { value: day, validity } = input.current!;
    if (day && validity.valid) onChange({ type: 'set' }, dateOfDay(day));
    else onChange({ type: 'dismissed' });
  };

  return (
    <input
      ref={input}
      type="date"
      aria-label={accessibilityLabel}
      defaultValue={toDay(value)}
      min={toDay(minimumDate)}
      max={toDay(maximumDate)}
      onChange={() => !isTyping.current && finish()}
      onBlur={() => (isTyping.current ? finish() : onChange({ type: 'dismissed' }))}
      onKeyDown={({ key }) => {
        if (key === 'Enter') finish();
        else if (key === 'Escape') onChange({ type: 'dismissed' });
        else isTyping.current = key !== 'Tab';
      }}
      style={{ ...(style as CSSProperties), ...OWN_STYLE }}
    />
  );
}

/** The browser takes no year of fewer than four digits. */
const toDay = (date?: Date) => date && formatDate(date).padStart(10, '0');
