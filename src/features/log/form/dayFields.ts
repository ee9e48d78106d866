import {
  toActivityInput,
  type EditableDay,
  type MoodEntry,
  type SexualActivityEntry,
  type SymptomEntry,
} from '@ambrel/api-client';
import {
  BleedingIntensity,
  CervicalMucus,
  CervixFirmness,
  CervixHeight,
  CervixOpenness,
  FetalMovement,
  Nausea,
  PartnerType,
  ProtectionType,
  Swelling,
  type TextKey,
} from '@ambrel/domain';
import { z } from 'zod';

import { parseTypedNumber } from '@/ui';

/** How she edits one field of the day. */
export interface Field<Stored, Value> {
  /** What the form holds and the phone keeps in a draft. What an older version of the app kept otherwise is empty. */
  shape: z.ZodType<Value>;
  toForm(stored: NonNullable<Stored>): Value;
  toLog(value: Value): Stored;
  /** The key of what she reads when this can't be saved. */
  errorIn?(value: Value): TextKey | null;
}

const asStored = <Value>(shape: z.ZodType<Value>): Field<Value, Value> => ({
  shape,
  toForm: (stored) => stored,
  toLog: (value) => value,
});

const choice = <Choice extends z.util.EnumLike>(choices: Choice) => z.enum(choices).nullable().catch(null);
const yesOrNo = z.boolean().nullable().catch(null);
const text = z.string().catch('');

interface Limits {
  from: number;
  to: number;
  isWhole?: boolean;
  errorKey: TextKey;
}

/** Stays the text that she typed until she saves. */
const typedNumber = ({ from, to, isWhole, errorKey }: Limits): Field<number | null, string> => ({
  shape: text,
  toForm: String,
  toLog: parseTypedNumber,
  errorIn(typed) {
    const number = parseTypedNumber(typed);
    const fits = number !== null && number >= from && number <= to && (!isWhole || Number.isInteger(number));
    return typed === '' || fits ? null : errorKey;
  },
});

/** From 1 to 10 by symptom or mood, in the order in which she chose them. */
type Strengths = ReadonlyMap<string, number>;
const strengths: z.ZodType<Strengths> = z
  .array(z.tuple([z.string(), z.number().int().min(1).max(10)]))
  .catch([])
  .transform((entries) => new Map(entries));

const symptoms: Field<SymptomEntry[], Strengths> = {
  shape: strengths,
  toForm: (stored) => new Map(stored.map(({ type, severity }) => [type, severity])),
  toLog: (chosen) => [...chosen].map(([type, severity]) => ({ type, severity })),
};
const moods: Field<MoodEntry[], Strengths> = {
  shape: strengths,
  toForm: (stored) => new Map(stored.map(({ type, intensity }) => [type, intensity])),
  toLog: (chosen) => [...chosen].map(([type, intensity]) => ({ type, intensity })),
};

const sexualActivities: Field<SexualActivityEntry[], SexualActivityEntry[]> = {
  shape: z
    .array(
      z.object({
        hadSex: z.boolean(),
        activityType: z.string().optional(),
        protectionType: choice(ProtectionType),
        orgasm: yesOrNo,
        partnerId: z.string().nullable(),
        partnerType: choice(PartnerType),
      }),
    )
    .catch([]),
  toForm: (stored) => stored.map(toActivityInput),
  toLog: (entries) => entries,
};

const contraceptionIntake: Field<EditableDay['contraceptionIntake'], { taken: boolean } | null> = {
  shape: z.object({ taken: z.boolean() }).nullable().catch(null),
  toForm: ({ taken }) => ({ taken }),
  toLog: (answer) => answer,
};

/** The whole day, a line for each field. How it is read, kept as a draft, merged and sent follows from here. */
export const DAY_FIELDS = {
  bleedingIntensity: asStored(choice(BleedingIntensity)),
  isPeriodStart: asStored(yesOrNo),
  noBleedingConfirmed: asStored(z.boolean().catch(false)),
  temperature: typedNumber({ from: 35, to: 42, errorKey: 'alert.invalidTemperatureMessage' }),
  cervicalMucus: asStored(choice(CervicalMucus)),
  cervixHeight: asStored(choice(CervixHeight)),
  cervixFirmness: asStored(choice(CervixFirmness)),
  cervixOpenness: asStored(choice(CervixOpenness)),
  symptoms,
  moods,
  stressLevel: asStored(z.number().int().min(1).max(5).nullable().catch(null)),
  stressTags: asStored(z.array(z.string()).catch([])),
  sexualActivities,
  contraceptionIntake,
  notes: { shape: text, toForm: String, toLog: (typed: string) => typed || null },
  weightKg: typedNumber({ from: 20, to: 300, errorKey: 'log.invalidWeightKg' }),
  bloodPressureSys: typedNumber({ from: 50, to: 250, isWhole: true, errorKey: 'log.invalidBloodPressure' }),
  bloodPressureDia: typedNumber({ from: 30, to: 150, isWhole: true, errorKey: 'log.invalidBloodPressure' }),
  swelling: asStored(choice(Swelling)),
  nausea: asStored(choice(Nausea)),
  fetalMovement: asStored(choice(FetalMovement)),
} satisfies { [Name in keyof EditableDay]: Field<EditableDay[Name], unknown> };

type FieldName = keyof typeof DAY_FIELDS;

// Each of these says one thing together. Halves of two answers would say something that nobody meant.
export const BLEEDING: readonly FieldName[] = ['bleedingIntensity', 'isPeriodStart', 'noBleedingConfirmed'];
export const BLOOD_PRESSURE: readonly FieldName[] = ['bloodPressureSys', 'bloodPressureDia'];
