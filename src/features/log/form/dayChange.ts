import type { EditableDay } from '@ambrel/api-client';

import { BLEEDING, BLOOD_PRESSURE } from './dayFields';
import { EMPTY_LOG_FORM, isSame, toDay, type LogFormValue } from './logFormValue';

/** What a save sends: only what she has changed. The service keeps the value of an absent field, and null clears it. */
export function toDayChange({ form, stored }: Record<'form' | 'stored', LogFormValue>): Partial<EditableDay> {
  const day = toDay(form);
  const before = toDay(stored);
  const isSent = (name: keyof EditableDay) => {
    const answer = [BLEEDING, BLOOD_PRESSURE].find((names) => names.includes(name)) ?? [name];
    return answer.some((part) => !isSame(day[part], before[part]));
  };
  return Object.fromEntries(Object.entries(day).filter(([name]) => isSent(name as keyof EditableDay)));
}

/** Clears all but the bleeding. The marks that belong to it stay as they are stored. */
export function toBleedingOnly({ bleedingIntensity }: LogFormValue): Partial<EditableDay> {
  const { isPeriodStart: _start, noBleedingConfirmed: _mark, ...nothing } = toDay(EMPTY_LOG_FORM);
  return { ...nothing, bleedingIntensity };
}
