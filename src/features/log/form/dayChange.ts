import type { DailyLogChange } from '@ambrel/api-client';
import type { TextKey } from '@ambrel/domain';

import { parseTypedNumber } from '@/ui';
import type { LogFormValue } from './logFormValue';

type DayChange = Omit<DailyLogChange, 'date'>;

interface TypedNumber {
  text: string;
  from: number;
  to: number;
  isWhole?: boolean;
  /** What she reads when the number doesn't fit. */
  errorKey: TextKey;
}

/** What a save sends, or what keeps it from being sent. Tests are not part of it: they have calls of their own. */
export function toDayChange(form: LogFormValue): { change: DayChange } | { errorKey: TextKey } {
  const numbers: TypedNumber[] = [
    { text: form.temperature, from: 35, to: 42, errorKey: 'alert.invalidTemperatureMessage' },
    { text: form.weightKg, from: 20, to: 300, errorKey: 'log.invalidWeightKg' },
    {
      text: form.bloodPressureSys,
      from: 50,
      to: 250,
      isWhole: true,
      errorKey: 'log.invalidBloodPressure',
    },
    {
      text: form.bloodPressureDia,
      from: 30,
      to: 150,
      isWhole: true,
      errorKey: 'log.invalidBloodPressure',
    },
  ];
  const wrong = numbers.find((number) => !fits(number));
  if (wrong) return { errorKey: wrong.errorKey };

  const hasBleeding = form.bleedingIntensity !== null;
  return {
    change: {
      bleedingIntensity: form.bleedingIntensity,
      temperature: parseTypedNumber(form.temperature),
      cervicalMucus: form.cervicalMucus,
      cervixHeight: form.cervixHeight,
      cervixFirmness: form.cervixFirmness,
      cervixOpenness: form.cervixOpenness,
      stressLevel: form.stressLevel,
      stressTags: form.stressTags,
      symptoms: [...form.symptoms].map(([type, severity]) => ({ type, severity })),
      moods: [...form.moods].map(([type, intensity]) => ({ type, intensity })),
      isPeriodStart: form.isPeriodStart, // a cycle may have been started without a word about the flow
      noBleedingConfirmed: !hasBleeding && form.noBleedingConfirmed,
      sexualActivities: form.sexualActivities,
      // left out while unanswered, so that an answer given on another screen stays
      ...(form.contraceptionTaken !== null && { contraceptionIntake: { taken: form.contraceptionTaken } }),
      notes: form.notes || null,
      weightKg: parseTypedNumber(form.weightKg),
      bloodPressureSys: parseTypedNumber(form.bloodPressureSys),
      bloodPressureDia: parseTypedNumber(form.bloodPressureDia),
      swelling: form.swelling,
      nausea: form.nausea,
      fetalMovement: form.fetalMovement,
    },
  };
}

/** Clears all but the bleeding. The marks that belong to it stay as they are stored. */
export const toBleedingOnly = ({ bleedingIntensity }: LogFormValue): DayChange => ({
  bleedingIntensity,
  temperature: null,
  cervicalMucus: null,
  cervixHeight: null,
  cervixFirmness: null,
  cervixOpenness: null,
  stressLevel: null,
  stressTags: [],
  symptoms: [],
  moods: [],
  sexualActivities: [],
  contraceptionIntake: null,
  notes: null,
  weightKg: null,
  bloodPressureSys: null,
  bloodPressureDia: null,
  swelling: null,
  nausea: null,
  fetalMovement: null,
});

function fits({ text, from, to, isWhole }: TypedNumber): boolean {
  if (text === '') return true;
  const number = parseTypedNumber(text);
  return number !== null && number >= from && number <= to && (!isWhole || Number.isInteger(number));
}
