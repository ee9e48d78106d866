import { MedicationSubcategory, SUBCATEGORY_TO_CATEGORY, type MedicationCategory } from '@ambrel/domain';

/** How a medication is used: it decides on the fields of its form, on its schedule and on what she marks as done. */
export type MedicationFormVariant = 'daily_pill' | 'course' | 'cyclic' | 'long_acting' | 'injection';

export const SUBCATEGORY_FORM_VARIANT: Readonly<Record<MedicationSubcategory, MedicationFormVariant>> = {
  COC: 'daily_pill',
  POP: 'daily_pill',
  PATCH: 'cyclic',
  RING: 'cyclic',
  IUD_HORMONAL: 'long_acting',
  IUD_COPPER: 'long_acting',
  IMPLANT: 'long_acting',
  INJECTION: 'injection',
  VITAMIN_D: 'daily_pill',
  IRON: 'daily_pill',
  OMEGA_3: 'daily_pill',
  FOLIC_ACID: 'daily_pill',
  MULTIVITAMIN: 'daily_pill',
  OTHER_SUPPLEMENT: 'daily_pill',
  ANTIBIOTIC: 'course',
  HORMONE: 'daily_pill',
  THYROID: 'daily_pill',
  OTHER_MEDICATION: 'course',
};

export const subcategoriesOf = (category: MedicationCategory): MedicationSubcategory[] =>
  Object.values(MedicationSubcategory).filter((kind) => SUBCATEGORY_TO_CATEGORY[kind] === category);

/** After how many years a device has to be replaced. */
const LONG_ACTING_EXPIRY_YEARS: Partial<Record<MedicationSubcategory, number>> = {
  IUD_HORMONAL: 5,
  IUD_COPPER: 10,
  IMPLANT: 3,
};

/** The day on which a device that was inserted on a day has to be replaced. */
export function expiryDay(subcategory: MedicationSubcategory, insertedOn: string): string | null {
  const years = LONG_ACTING_EXPIRY_YEARS[subcategory];
  return years && insertedOn ? addYears({ date: insertedOn, years }) : null;
}

/** The same day of a later year. The 29th of February becomes the 1st of March where there is none. */
export function addYears({ date, years }: { date: string; years: number }): string {
  const [year = 0, month = 1, day = 1] = date.slice(0, 10).split('-').map(Number);
  return new Date(Date.UTC(year + years, month - 1, day)).toISOString().slice(0, 10);
}
