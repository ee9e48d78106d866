/*
 * Keeps a time field's open state and converts between "HH:MM" text and a `Date`; an answer other
 * than 'set' closes the picker without a change.
 */
import { useState } from 'react';

interface TimePickerFieldState {
  value: string;
  onChange: (time: string) => void;
}

export function useTimePickerField({ value, onChange }: TimePickerFieldState) {
  const [showPicker, setShowPicker] = useState(false);

  return {
    timeValue: parseTimeString(value),
    showPicker,
    displayText: value,
    handleOpen: () => setShowPicker(true),
    handleDismiss: () => setShowPicker(false),
    handleChange: (event: { type: string }, date?: Date) => {
      setShowPicker(false);
      if (event.type === 'set' && date) onChange(formatTimeString(date));
    },
  };
}

/** That time today; now for anything else. */
export function parseTimeString(text: string): Date {
  const time = new Date();
  const [, hours, minutes] = /^(\d{2}):(\d{2})$/.exec(text) ?? [];
  // `hours` is text here, so "00" is truthy and midnight is set like any other hour.
  if (hours) time.setHours(Number(hours), Number(minutes), 0, 0);
  return time;
}

/**
 * Padded to two digits, since `parseTimeString` would not match "7:5".
 */
export const formatTimeString = (date: Date): string =>
  [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, '0')).join(':');
