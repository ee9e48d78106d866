import { MedicationSubcategory, type TextKey } from '@ambrel/domain';

/** What she calls a medication. The contraceptive that she named as she began is stored by its code: "POP". */
export function medicationName(name: string, t: (key: TextKey) => string): string {
  const code = Object.values(MedicationSubcategory).find((subcategory) => subcategory === name);
  return code ? t(`medications.sub.${code}`) : name;
}
