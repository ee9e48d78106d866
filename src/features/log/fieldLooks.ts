/*
 * Maps each log field to its translation key, its icon and its accent colour. The label and icon
 * tables must be complete, while the accents list just the exceptions and getFieldAccent fills in
 * the rest.
 */
import type { LogFieldName } from '@ambrel/domain';

import type { IconName, Theme, ThemeColors } from '@/ui';

// A field looks the same as a tile and as an open section.

export const FIELD_LABEL_KEYS: Readonly<Record<LogFieldName, string>> = {
  BLEEDING: 'log.bleeding',
  TEMPERATURE: 'log.temperature',
  CERVICAL_MUCUS: 'log.cervicalMucus',
  CERVIX: 'log.cervix',
  SYMPTOMS: 'log.symptoms',
  MOODS: 'log.moods',
  SEXUAL_ACTIVITY: 'log.sexualActivity',
  STRESS: 'log.stress',
  TEST_PHOTO: 'log.testResults',
  NOTES: 'log.notes',
  CONTRACEPTION_INTAKE: 'log.pillIntake',
  EMERGENCY_CONTRACEPTION: 'medications.emergency.title',
  WEIGHT: 'log.weight',
  BLOOD_PRESSURE: 'log.bloodPressure',
  SWELLING: 'log.swelling',
  NAUSEA: 'log.nausea',
  FETAL_MOVEMENT: 'log.fetalMovement',
  BREASTFEEDING: 'log.breastfeeding',
};

/**
 * The Record type demands an entry for each LogFieldName, so a field added to the domain does not
 * compile until it has an icon here and a label above.
 */
export const FIELD_ICONS: Readonly<Record<LogFieldName, IconName>> = {
  BLEEDING: 'water',
  TEMPERATURE: 'thermometer-outline',
  CERVICAL_MUCUS: 'water-outline',
  CERVIX: 'ellipse-outline',
  SYMPTOMS: 'pulse-outline',
  MOODS: 'happy-outline',
  SEXUAL_ACTIVITY: 'heart-outline',
  STRESS: 'flash-outline',
  TEST_PHOTO: 'camera-outline',
  NOTES: 'create-outline',
  CONTRACEPTION_INTAKE: 'medkit-outline',
  EMERGENCY_CONTRACEPTION: 'medical-outline',
  WEIGHT: 'barbell-outline',
  BLOOD_PRESSURE: 'fitness-outline',
  SWELLING: 'expand-outline',
  NAUSEA: 'sad-outline',
  FETAL_MOVEMENT: 'footsteps-outline',
  BREASTFEEDING: 'nutrition-outline',
};

/**
 * Holds names of theme colours, not colour values, so that the accent follows the theme passed in.
 */
const ACCENTS: Partial<Record<LogFieldName, keyof ThemeColors>> = {
  BLEEDING: 'period',
  CERVICAL_MUCUS: 'fertile',
  CONTRACEPTION_INTAKE: 'success',
  EMERGENCY_CONTRACEPTION: 'warning',
};

/**
 * BLEEDING gives theme.colors.period, while NOTES has no entry and gives theme.colors.primary.
 */
export const getFieldAccent = ({ field, theme }: { field: LogFieldName; theme: Theme }): string =>
  theme.colors[ACCENTS[field] ?? 'primary'];
