/*
 * Sorts the symptoms of the log into groups, each with a category and an ordered list. The table
 * is plain data that nothing here derives from the enum, so a new `SymptomType` stays out of the
 * groups until it is added to one by hand, and the compiler doesn't report one that was left out.
 */
import { SymptomType } from './enums/log';

/**
 * Each value repeats its name, so it reads the same in stored or sent data. A category added here
 * brings no group with it: `SYMPTOM_CATEGORIES` needs an entry of its own.
 */
export enum SymptomCategory {
  PAIN = 'PAIN',
  DIGESTIVE = 'DIGESTIVE',
  REPRODUCTIVE = 'REPRODUCTIVE',
  ENERGY_SLEEP = 'ENERGY_SLEEP',
  SKIN_BODY = 'SKIN_BODY',
  PREGNANCY = 'PREGNANCY',
}

export interface SymptomGroup {
  category: SymptomCategory;
  /**
   * The list is readonly for the compiler only; it isn't frozen at run time.
   */
  symptoms: readonly SymptomType[];
}

/** The groups in which the log offers the symptoms. */
export const SYMPTOM_CATEGORIES: readonly Readonly<SymptomGroup>[] = [
  {
    category: SymptomCategory.PAIN,
    symptoms: [
      SymptomType.HEADACHE,
      SymptomType.CRAMPS,
      SymptomType.BACKACHE,
      SymptomType.LOWER_BACK_PAIN,
      SymptomType.PELVIC_PRESSURE,
      SymptomType.JOINT_PAIN,
    ],
  },
  {
    category: SymptomCategory.DIGESTIVE,
    symptoms: [
      SymptomType.BLOATING,
      SymptomType.NAUSEA,
      SymptomType.CRAVINGS,
      SymptomType.DIARRHEA,
      SymptomType.CONSTIPATION,
      SymptomType.HEARTBURN,
      SymptomType.APPETITE_INCREASE,
    ],
  },
  {
    category: SymptomCategory.REPRODUCTIVE,
    symptoms: [
      SymptomType.BREAST_TENDERNESS,
      SymptomType.BREAST_SWELLING,
      SymptomType.SPOTTING,
      SymptomType.LIBIDO_HIGH,
      SymptomType.LIBIDO_LOW,
    ],
  },
  {
    category: SymptomCategory.ENERGY_SLEEP,
    symptoms: [
      SymptomType.FATIGUE,
      SymptomType.INSOMNIA,
      SymptomType.DIZZINESS,
      SymptomType.HOT_FLASH,
      SymptomType.MOOD_SWINGS,
    ],
  },
  {
    category: SymptomCategory.SKIN_BODY,
    symptoms: [SymptomType.ACNE, SymptomType.SKIN_GLOW, SymptomType.WATER_RETENTION],
  },
  {
    category: SymptomCategory.PREGNANCY,
    symptoms: [
      SymptomType.ROUND_LIGAMENT_PAIN,
      SymptomType.BRAXTON_HICKS,
      SymptomType.FREQUENT_URINATION,
      SymptomType.SHORTNESS_OF_BREATH,
      SymptomType.INSOMNIA_PREGNANCY,
      SymptomType.SWOLLEN_FEET,
      SymptomType.FOOD_AVERSIONS,
      SymptomType.FOOD_CRAVINGS,
    ],
  },
];
