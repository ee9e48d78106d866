import { toActivityInput, type DailyLog, type SexualActivityEntry, type TestPhoto } from '@ambrel/api-client';
import type {
  BleedingIntensity,
  CervicalMucus,
  CervixFirmness,
  CervixHeight,
  CervixOpenness,
  FetalMovement,
  Nausea,
  Swelling,
  TestPhotoType,
} from '@ambrel/domain';

/** A day as she edits it. Numbers stay the text that she typed until she saves. */
export interface LogFormValue {
  bleedingIntensity: BleedingIntensity | null;
  temperature: string;
  cervicalMucus: CervicalMucus | null;
  /** Severity from 1 to 10 by symptom, in the order in which she chose them. */
  symptoms: ReadonlyMap<string, number>;
  /** Intensity from 1 to 10 by mood, in the order in which she chose them. */
  moods: ReadonlyMap<string, number>;
  stressLevel: number | null;
  stressTags: string[];
  sexualActivities: SexualActivityEntry[];
  cervixHeight: CervixHeight | null;
  cervixFirmness: CervixFirmness | null;
  cervixOpenness: CervixOpenness | null;
  testPhotos: LogTestEntry[];
  /** Null until she has answered. */
  contraceptionTaken: boolean | null;
  isPeriodStart: boolean | null;
  noBleedingConfirmed: boolean;
  notes: string;
  weightKg: string;
  bloodPressureSys: string;
  bloodPressureDia: string;
  swelling: Swelling | null;
  nausea: Nausea | null;
  fetalMovement: FetalMovement | null;
}

export interface LogTestEntry {
  /** The service's. A test that it has never seen has none. */
  id?: string;
  /** A picture on this device or on the web, or none. */
  uri: string | null;
  testType: TestPhotoType;
  lineIntensity: number;
  notes: string;
}

export const NEW_LINE_INTENSITY = 5;

export const EMPTY_LOG_FORM: LogFormValue = {
  bleedingIntensity: null,
  temperature: '',
  cervicalMucus: null,
  symptoms: new Map(),
  moods: new Map(),
  stressLevel: null,
  stressTags: [],
  sexualActivities: [],
  cervixHeight: null,
  cervixFirmness: null,
  cervixOpenness: null,
  testPhotos: [],
  contraceptionTaken: null,
  isPeriodStart: null,
  noBleedingConfirmed: false,
  notes: '',
  weightKg: '',
  bloodPressureSys: '',
  bloodPressureDia: '',
  swelling: null,
  nausea: null,
  fetalMovement: null,
};

export function toLogForm(log: DailyLog | null): LogFormValue {
  if (!log) return EMPTY_LOG_FORM;
  return {
    bleedingIntensity: log.bleedingIntensity ?? null,
    temperature: asText(log.temperature),
    cervicalMucus: log.cervicalMucus ?? null,
    symptoms: new Map(log.symptoms.map(({ type, severity }) => [type, severity])),
    moods: new Map(log.moods.map(({ type, intensity }) => [type, intensity])),
    stressLevel: log.stressLevel ?? null,
    stressTags: log.stressTags ?? [],
    sexualActivities: (log.sexualActivities ?? []).map(toActivityInput),
    cervixHeight: log.cervixHeight ?? null,
    cervixFirmness: log.cervixFirmness ?? null,
    cervixOpenness: log.cervixOpenness ?? null,
    testPhotos: (log.testPhotos ?? []).map(toTestEntry),
    contraceptionTaken: log.contraceptionIntake?.taken ?? null,
    isPeriodStart: log.isPeriodStart ?? null,
    noBleedingConfirmed: log.noBleedingConfirmed ?? false,
    notes: log.notes ?? '',
    weightKg: asText(log.weightKg),
    bloodPressureSys: asText(log.bloodPressureSys),
    bloodPressureDia: asText(log.bloodPressureDia),
    swelling: log.swelling ?? null,
    nausea: log.nausea ?? null,
    fetalMovement: log.fetalMovement ?? null,
  };
}

/** Tells whether two days say the same. Tests are left out: they come and go by calls of their own. */
export const digestOf = ({ testPhotos: _, ...day }: LogFormValue): string =>
  JSON.stringify({ ...day, symptoms: [...day.symptoms], moods: [...day.moods] });

export const toTestEntry = ({ id, imageUrl, testType, lineIntensity, notes }: TestPhoto): LogTestEntry => ({
  id,
  uri: imageUrl || null,
  testType,
  lineIntensity: lineIntensity ?? NEW_LINE_INTENSITY,
  notes: notes ?? '',
});

const asText = (number: number | null | undefined) => (number == null ? '' : String(number));
