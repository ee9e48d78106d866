import { BleedingIntensity } from '@ambrel/domain';

// The service's own English, for the texts that it writes itself.

/** "a, b and c" */
export const listed = (names: string[]): string =>
  names.length < 2 ? names.join('') : `${names.slice(0, -1).join(', ')} and ${names.at(-1)}`;

/** "December 22" */
export const spoken = (day: string): string =>
  new Date(`${day}T00:00:00Z`).toLocaleDateString('en', { month: 'long', day: 'numeric', timeZone: 'UTC' });

/** "breast tenderness" for BREAST_TENDERNESS, and the like. */
export const plainName = (value: string): string => value.toLowerCase().replaceAll('_', ' ');

export const counted = (count: number, noun: string): string => `${count} ${noun}${count === 1 ? '' : 's'}`;

export const bleedingName = (intensity: BleedingIntensity): string =>
  intensity === BleedingIntensity.SPOTTING ? 'spotting' : `${plainName(intensity)} bleeding`;
