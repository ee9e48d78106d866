import { dateOfDay, formatDate } from '@ambrel/domain';
import { useEffect, useRef, type CSSProperties } from 'react';

import type { DatePickerProps } from './datePickerProps';

const OWN_STYLE = {
  boxSizing: 'border-box',
  borderStyle: 'solid',
  outline: 'none',
  fontFamily: 'system-ui, sans-serif',
} as const;

/** A date or time field of the browser, with its picker open. */
export function DatePicker({
  mode = 'date',
  value,
  minimumDate,
  maximumDate,
  onChange,
  accessibilityLabel,
  style,
}: DatePickerProps) {
  const input = useRef<HTMLInputElement>(null);
  // What is typed passes through other days on its way to the one that is meant, and a time is picked in two steps: both
  // count when she is done.
  const isTyping = useRef(false);
  const isPending = useRef(false);
  const toText = mode === 'date' ? toDay : toTime;

  useEffect(() => {
    input.current?.focus();
    try {
      input.current?.showPicker();
    } catch {
      // the browser lets her type only
    }
  }, []);

  const finish = () => {
    const { value: text, validity } = input.current!;
    const picked = mode === 'date' ? dateOfDay(text) : new Date(`${toDay(new Date())}T${text}`);
    if (text && validity.valid) onChange({ type: 'set' }, picked);
    else onChange({ type: 'dismissed' });
  };

  return (
    <input
      ref={input}
      type={mode}
      aria-label={accessibilityLabel}
      defaultValue={toText(value)}
      min={toText(minimumDate)}
      max={toText(maximumDate)}
      onChange={() => {
        if (isTyping.current || mode === 'time') isPending.current = true;
        else finish();
      }}
      onBlur={() => (isPending.current ? finish() : onChange({ type: 'dismissed' }))}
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

const toTime = (date?: Date) => date?.toTimeString().slice(0, 5);
