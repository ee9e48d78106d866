import type { EnumKey, LogFieldName, TextKey } from '@ambrel/domain';
import type { ComponentType } from 'react';

import { kilograms } from '@/i18n';
import type { IconName, Theme, ThemeColors } from '@/ui';
import type { LogFormValue } from './form/logFormValue';
import { BleedingSection } from './sections/BleedingSection';
import { CervixSection } from './sections/CervixSection';
import {
  CervicalMucusSection,
  FetalMovementSection,
  NauseaSection,
  SwellingSection,
} from './sections/choiceSections';
import { ContraceptionIntakeSection } from './sections/ContraceptionIntakeSection';
import { EmergencyContraceptionSection } from './sections/emergency-contraception/EmergencyContraceptionSection';
import { BloodPressureSection, TemperatureSection, WeightSection } from './sections/measurementSections';
import { MoodsSection } from './sections/MoodsSection';
import { NotesSection } from './sections/NotesSection';
import { SexualActivitySection } from './sections/sexual-activity/SexualActivitySection';
import { StressSection } from './sections/StressSection';
import { SymptomsSection } from './sections/SymptomsSection';
import { TestPhotoSection } from './sections/test-photos/TestPhotoSection';

interface LogField {
  /** The key of its name, or the name itself where the catalogs have none. */
  label: TextKey | Capitalize<string>;
  icon: IconName;
  /** The primary colour without one. */
  accent?: keyof ThemeColors;
  /** Whether the day holds something of it. Without this it is no part of the day's log. */
  holdsData?: (form: LogFormValue) => boolean;
  /** What the closed field says about the day when it holds something: "Logged" without this. */
  summary?: (form: LogFormValue, words: SummaryWords) => string | null;
  /** What the open field shows. It takes no props: it reads and changes the day through the form. */
  Section?: ComponentType;
}

export interface SummaryWords {
  t: (key: TextKey, params?: { count: number }) => string;
  te: (key: EnumKey) => string;
  moodLabel: (slug: string) => string;
}

/** All that the form knows about its fields. */
export const LOG_FIELDS: Readonly<Record<LogFieldName, LogField>> = {
  BLEEDING: {
    label: 'log.bleeding',
    icon: 'water',
    accent: 'period',
    holdsData: (form) => form.bleedingIntensity !== null || form.noBleedingConfirmed,
    summary: ({ bleedingIntensity }, { t, te }) =>
      bleedingIntensity ? te(`bleeding.${bleedingIntensity}`) : t('log.noPeriodToday'),
    Section: BleedingSection,
  },
  TEMPERATURE: {
    label: 'log.temperature',
    icon: 'thermometer-outline',
    holdsData: (form) => isTyped(form.temperature),
    summary: ({ temperature }) => `${temperature}°`,
    Section: TemperatureSection,
  },
  CERVICAL_MUCUS: {
    label: 'log.cervicalMucus',
    icon: 'water-outline',
    accent: 'fertile',
    holdsData: (form) => form.cervicalMucus !== null,
    summary: ({ cervicalMucus }, { te }) => cervicalMucus && te(`mucus.${cervicalMucus}`),
    Section: CervicalMucusSection,
  },
  CERVIX: {
    label: 'log.cervix',
    icon: 'ellipse-outline',
    holdsData: (form) => Boolean(form.cervixHeight ?? form.cervixFirmness ?? form.cervixOpenness),
    Section: CervixSection,
  },
  SYMPTOMS: {
    label: 'log.symptoms',
    icon: 'pulse-outline',
    holdsData: (form) => form.symptoms.size > 0,
    summary: ({ symptoms }, { t }) => t('log.loggedCount', { count: symptoms.size }),
    Section: SymptomsSection,
  },
  MOODS: {
    label: 'log.moods',
    icon: 'happy-outline',
    holdsData: (form) => form.moods.size > 0,
    summary: ({ moods }, { moodLabel }) => {
      const [first, second, ...others] = [...moods.keys()];
      const named = [first, second].flatMap((slug) => (slug ? moodLabel(slug) : [])).join(', ');
      return others.length > 0 ? `${named} +${others.length}` : named;
    },
    Section: MoodsSection,
  },
  SEXUAL_ACTIVITY: {
    label: 'log.sexualActivity',
    icon: 'heart-outline',
    holdsData: (form) => form.sexualActivities.length > 0,
    summary: ({ sexualActivities }, { t }) => t('log.loggedCount', { count: sexualActivities.length }),
    Section: SexualActivitySection,
  },
  STRESS: {
    label: 'log.stress',
    icon: 'flash-outline',
    holdsData: (form) => form.stressLevel !== null || form.stressTags.length > 0,
    summary: ({ stressLevel }, { t }) => (stressLevel === null ? null : t('log.loggedShort')),
    Section: StressSection,
  },
  TEST_PHOTO: {
    label: 'log.testResults',
    icon: 'camera-outline',
    holdsData: (form) => form.testPhotos.length > 0,
    summary: ({ testPhotos }, { t }) => t('log.loggedCount', { count: testPhotos.length }),
    Section: TestPhotoSection,
  },
  NOTES: {
    label: 'log.notes',
    icon: 'create-outline',
    holdsData: (form) => isTyped(form.notes),
    Section: NotesSection,
  },
  CONTRACEPTION_INTAKE: {
    label: 'log.pillIntake',
    icon: 'medkit-outline',
    accent: 'success',
    holdsData: (form) => form.contraceptionIntake !== null,
    summary: ({ contraceptionIntake }, { t }) =>
      t(contraceptionIntake?.taken ? 'contraception.taken' : 'contraception.missed'),
    Section: ContraceptionIntakeSection,
  },
  EMERGENCY_CONTRACEPTION: {
    label: 'medications.emergency.title',
    icon: 'medical-outline',
    accent: 'warning',
    Section: EmergencyContraceptionSection,
  },
  WEIGHT: {
    label: 'log.weight',
    icon: 'barbell-outline',
    holdsData: (form) => isTyped(form.weightKg),
    summary: ({ weightKg }, { t }) => kilograms(weightKg, t),
    Section: WeightSection,
  },
  BLOOD_PRESSURE: {
    label: 'log.bloodPressure',
    icon: 'fitness-outline',
    holdsData: (form) => isTyped(form.bloodPressureSys) || isTyped(form.bloodPressureDia),
    summary: ({ bloodPressureSys: sys, bloodPressureDia: dia }) => (sys && dia ? `${sys}/${dia}` : null),
    Section: BloodPressureSection,
  },
  SWELLING: {
    label: 'log.swelling',
    icon: 'expand-outline',
    holdsData: (form) => form.swelling !== null,
    Section: SwellingSection,
  },
  NAUSEA: {
    label: 'log.nausea',
    icon: 'sad-outline',
    holdsData: (form) => form.nausea !== null,
    Section: NauseaSection,
  },
  FETAL_MOVEMENT: {
    label: 'log.fetalMovement',
    icon: 'footsteps-outline',
    holdsData: (form) => form.fetalMovement !== null,
    Section: FetalMovementSection,
  },
  BREASTFEEDING: { label: 'log.breastfeeding', icon: 'nutrition-outline' },
};

const isTyped = (text: string) => text.trim() !== '';

/** What the field is called. */
export const nameOf = (field: LogFieldName, t: SummaryWords['t']): string =>
  t(LOG_FIELDS[field].label as TextKey); // a name without a key comes back as it is

export const getFieldAccent = ({ field, theme }: { field: LogFieldName; theme: Theme }): string =>
  theme.colors[LOG_FIELDS[field].accent ?? 'primary'];

/** What a closed field says about the day, or null when it has nothing to say. */
export function summaryOf(field: LogFieldName, form: LogFormValue, words: SummaryWords): string | null {
  const { holdsData, summary } = LOG_FIELDS[field];
  if (!holdsData?.(form)) return null;
  return summary ? summary(form, words) : words.t('log.loggedShort');
}
