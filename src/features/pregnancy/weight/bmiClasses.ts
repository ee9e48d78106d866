/** The classes of the body mass index, with the recommended gain until week 40 in kilograms. */
export const WEIGHT_GAIN_RANGES = {
  underweight: { min: 12.5, max: 18, label: 'weightChart.bmiUnderweight' },
  normal: { min: 11.5, max: 16, label: 'weightChart.bmiNormal' },
  overweight: { min: 7, max: 11.5, label: 'weightChart.bmiOverweight' },
  obese: { min: 5, max: 9, label: 'weightChart.bmiObese' },
} as const;

export type BmiCategory = keyof typeof WEIGHT_GAIN_RANGES;

/** Who has no body mass index yet is measured by the usual range. */
export function getBmiCategory(bmi: number | null | undefined): BmiCategory {
  if (!bmi) return 'normal';
  if (bmi < 18.5) return 'underweight';
  if (bmi < 25) return 'normal';
  return bmi < 30 ? 'overweight' : 'obese';
}
