import type { DayChange, EditableDay } from '@ambrel/api-client';

import { BLEEDING, BLOOD_PRESSURE } from './dayFields';
import { EMPTY_LOG_FORM, isSame, toDay, type LogFormValue } from './logFormValue';

/** What a save sends: only what she has changed. The service keeps the value of an absent field, and null clears it. */
export function toDayChange({ form, stored }: Record<'form' | 'stored', LogFormValue>): DayChange {
  const day = toDay(form);
  const before = toDay(stored);
  const isSent = (name: keyof EditableDay) => {
    const answer = [BLEEDING, BLOOD_PRESSURE].find((names) => names.includes(name)) ?? [name];
    return answer.some((part) => !isSame(day[part], before[part]));
  };
  const changed = Object.entries(day).filter(([name]) => isSent(name as keyof EditableDay));
  return Object.fromEntries(changed) as DayChange;
}

/** Clears all but the bleeding. */
export const toBleedingOnly = (form: LogFormValue): DayChange =>
  toDay({ ...EMPTY_LOG_FORM, ...Object.fromEntries(BLEEDING.map((name) => [name, form[name]])) });
