import type { TextKey } from '@ambrel/domain';

/** "60 kg", with the unit as her language writes it: the catalogs have it behind the name of the field. */
export function kilograms(value: string | number, t: (key: TextKey) => string): string {
  const [, unit = 'kg'] = /\((.+)\)/.exec(t('log.weightKgLabel')) ?? [];
  return `${value} ${unit}`;
}
