import { z } from 'zod';

import { SharingPreset } from './enums/partner';

const flag = z.boolean().default(false);

/** What a linked partner may see. Notes, weight, blood pressure and medications have no flag: they are never shared. */
export const sharingScopeSchema = z.object({
  cycle: flag,
  predictions: flag,
  symptoms: flag,
  moods: flag,
  pregnancy: flag,
  sexualActivity: flag, // only that it took place
  contraception: flag, // only whether it was taken
});
export type SharingScope = z.output<typeof sharingScopeSchema>;
export type SharingCategory = keyof SharingScope;

export const SHARING_CATEGORIES: readonly SharingCategory[] = [
  'cycle',
  'predictions',
  'symptoms',
  'moods',
  'pregnancy',
  'sexualActivity',
  'contraception',
];
export const SENSITIVE_SHARING_CATEGORIES: readonly SharingCategory[] = ['sexualActivity', 'contraception'];

type NamedPreset = Exclude<SharingPreset, SharingPreset.CUSTOM>;

export const SHARING_PRESET_SCOPES: Readonly<Record<NamedPreset, Readonly<SharingScope>>> = {
  FULL: scopeOf(...SHARING_CATEGORIES),
  CYCLE_AND_MOOD: scopeOf('cycle', 'predictions', 'symptoms', 'moods', 'pregnancy'),
  CYCLE_ONLY: scopeOf('cycle', 'predictions'),
  MINIMAL: scopeOf('cycle'),
};

export const DEFAULT_SHARING_SCOPE = SHARING_PRESET_SCOPES.CYCLE_AND_MOOD;

/** The scope of a partnership as the service sent it, or the default one when it is missing or can't be read. */
export function normalizeSharingScope(scope: unknown): SharingScope {
  const read = sharingScopeSchema.safeParse(scope);
  return read.success ? read.data : { ...DEFAULT_SHARING_SCOPE };
}

export function matchSharingPreset(scope: SharingScope): SharingPreset {
  const { FULL, CYCLE_AND_MOOD, CYCLE_ONLY, MINIMAL, CUSTOM } = SharingPreset;
  const matches = (preset: NamedPreset) =>
    SHARING_CATEGORIES.every((category) => scope[category] === SHARING_PRESET_SCOPES[preset][category]);
  return ([FULL, CYCLE_AND_MOOD, CYCLE_ONLY, MINIMAL] as const).find(matches) ?? CUSTOM;
}

function scopeOf(...shared: SharingCategory[]): SharingScope {
  const nothing = sharingScopeSchema.parse({});
  return { ...nothing, ...Object.fromEntries(shared.map((category) => [category, true])) };
}
