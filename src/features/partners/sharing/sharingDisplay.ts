/*
 * Holds the fixed choices behind the sharing screen: which categories count as visible, their
 * icons, and the presets with their labels.
 */
import {
  SENSITIVE_SHARING_CATEGORIES,
  SHARING_CATEGORIES,
  SharingPreset,
  type SharingCategory,
  type TextKey,
} from '@ambrel/domain';

import type { IconName } from '@/ui';

/**
 * What isn't listed as sensitive lands here, so a new category shows in exactly one of the two
 * groups.
 */
export const VISIBLE_SHARING_CATEGORIES = SHARING_CATEGORIES.filter(
  (category) => !SENSITIVE_SHARING_CATEGORIES.includes(category),
);

export const SHARING_CATEGORY_ICONS: Record<SharingCategory, IconName> = {
  cycle: 'water-outline',
  predictions: 'calendar-outline',
  symptoms: 'pulse-outline',
  moods: 'happy-outline',
  pregnancy: 'heart-outline',
  sexualActivity: 'flame-outline',
  contraception: 'medical-outline',
};

/** Those that she can choose, in their order. */
export const PRESETS = [
  SharingPreset.FULL,
  SharingPreset.CYCLE_AND_MOOD,
  SharingPreset.CYCLE_ONLY,
  SharingPreset.MINIMAL,
] as const;
export type ChosenPreset = (typeof PRESETS)[number];

/**
 * Keyed by the type drawn from `PRESETS`, so a preset added there won't compile without a label.
 */
export const SHARING_PRESET_LABELS: Record<ChosenPreset, TextKey> = {
  [SharingPreset.FULL]: 'partnerSharing.preset.full',
  [SharingPreset.CYCLE_AND_MOOD]: 'partnerSharing.preset.cycleAndMood',
  [SharingPreset.CYCLE_ONLY]: 'partnerSharing.preset.cycleOnly',
  [SharingPreset.MINIMAL]: 'partnerSharing.preset.minimal',
};
