import type { Baby } from '@ambrel/api-client';
import { daysFrom } from '@ambrel/domain';

/** Days since the birth, by the calendar on her phone. Negative while the birth lies ahead. */
export const babyAgeInDays = ({ birthDate }: Baby, today: string): number => daysFrom(birthDate, today);
