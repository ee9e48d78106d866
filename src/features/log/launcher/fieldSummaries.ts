import type { LogFieldName } from '@ambrel/domain';

import type { LogFormValue } from '../form/logFormValue';

export interface SummaryWords {
  t: (key: string, params?: { count: number }) => string;
  te: (key: string) => string;
  moodLabel: (slug: string) => string;
}

type Summary = (form: LogFormValue, words: SummaryWords) => string | null;

const MOODS_BY_NAME = 2;

/** What a closed field says about the day, or null when it holds nothing. */
export const FIELD_SUMMARIES: Readonly<Record<LogFieldName, Summary>> = {
  BLEEDING: ({ bleedingIntensity, noBleedingConfirmed }, { t, te }) => {
    if (bleedingIntensity) return te(`bleeding.${bleedingIntensity}`);
    return noBleedingConfirmed ? t('log.noPeriodToday') : null;
  },
  TEMPERATURE: ({ temperature }) => temperature && `${temperature}°`,
  CERVICAL_MUCUS: ({ cervicalMucus }, { te }) => cervicalMucus && te(`mucus.${cervicalMucus}`),
  CERVIX: ({ cervixHeight, cervixFirmness, cervixOpenness }, words) =>
    logged(cervixHeight ?? cervixFirmness ?? cervixOpenness, words),
  SYMPTOMS: ({ symptoms }, words) => counted(symptoms.size, words),
  MOODS: ({ moods }, { moodLabel }) => {
    const others = moods.size - MOODS_BY_NAME;
    const named = [...moods.keys()].slice(0, MOODS_BY_NAME).map(moodLabel).join(', ');
    return others > 0 ? `${named} +${others}` : named;
  },
  SEXUAL_ACTIVITY: ({ sexualActivities }, words) => counted(sexualActivities.length, words),
  STRESS: ({ stressLevel }, words) => logged(stressLevel, words),
  TEST_PHOTO: ({ testPhotos }, words) => counted(testPhotos.length, words),
  NOTES: ({ notes }, words) => logged(notes.trim(), words),
  CONTRACEPTION_INTAKE: ({ contraceptionTaken }, { t }) =>
    contraceptionTaken === null
      ? null
      : t(contraceptionTaken ? 'contraception.taken' : 'contraception.missed'),
  EMERGENCY_CONTRACEPTION: () => null,
  WEIGHT: ({ weightKg }) => weightKg && `${weightKg} kg`,
  BLOOD_PRESSURE: ({ bloodPressureSys, bloodPressureDia }) =>
    bloodPressureSys && bloodPressureDia && `${bloodPressureSys}/${bloodPressureDia}`,
  SWELLING: ({ swelling }, words) => logged(swelling, words),
  NAUSEA: ({ nausea }, words) => logged(nausea, words),
  FETAL_MOVEMENT: ({ fetalMovement }, words) => logged(fetalMovement, words),
  BREASTFEEDING: () => null,
};

const logged = (value: string | number | null, { t }: SummaryWords) => (value ? t('log.loggedShort') : null);

const counted = (count: number, { t }: SummaryWords) => (count > 0 ? t('log.loggedCount', { count }) : null);
