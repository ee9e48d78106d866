import type { Baby } from '@ambrel/api-client';
import { daysBetween } from '@ambrel/domain';

import { dateOfDay } from '@/i18n';

/** Days since the birth, by the calendar on her phone. Negative while the birth lies ahead. */
export const babyAgeInDays = ({ birthDate }: Baby, today: string): number =>
  daysBetween(dateOfDay(birthDate), dateOfDay(today));
