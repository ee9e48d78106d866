import { HealthSampleType } from '@ambrel/domain';

import type { RecordResult, RecordType } from '@/platform/healthRecords';

/** How a kind of reading comes out of the health store. */
export interface Reading {
  recordType: RecordType;
  unit: string;
  /** Nothing for a record without a value. */
  valueOf: (record: HealthRecord) => number | undefined;
}

/** A record as the store answers. An app may have left out what its form asks for. */
export interface HealthRecord {
  time?: string;
  startTime?: string;
  endTime?: string;
  /** The name that the app which wrote it has given it. */
  metadata?: { clientRecordId?: string };
}

/** In the order in which she is asked for them. */
export const READINGS: Record<HealthSampleType, Reading> = {
  [HealthSampleType.BBT]: reading('BasalBodyTemperature', 'celsius', (it) => it.temperature?.inCelsius),
  [HealthSampleType.HEART_RATE]: reading('HeartRate', 'bpm', ({ samples }) =>
    average(samples?.map(({ beatsPerMinute }) => beatsPerMinute)),
  ),
  [HealthSampleType.RESTING_HEART_RATE]: reading('RestingHeartRate', 'bpm', (it) => it.beatsPerMinute),
  [HealthSampleType.HRV]: reading('HeartRateVariabilityRmssd', 'ms', (it) => it.heartRateVariabilityMillis),
  [HealthSampleType.SLEEP]: reading('SleepSession', 'minutes', minutesOf),
  [HealthSampleType.EXERCISE]: reading('ActiveCaloriesBurned', 'kcal', (it) => it.energy?.inKilocalories),
  [HealthSampleType.STEPS]: reading('Steps', 'count', (it) => it.count),
  [HealthSampleType.WATER]: reading('Hydration', 'ml', (it) => it.volume?.inMilliliters),
  [HealthSampleType.WEIGHT]: reading('Weight', 'kg', (it) => it.weight?.inKilograms),
  [HealthSampleType.OVULATION_TEST]: reading('OvulationTest', 'result', (it) => it.result),
  // a flow of unspecified strength is a flow: its code is 0
  [HealthSampleType.MENSTRUAL_FLOW]: reading('MenstruationFlow', 'flow', ({ flow = 0 }) => flow),
  // how far it is from her usual one
  [HealthSampleType.WRIST_TEMPERATURE]: reading('SkinTemperature', 'celsius', ({ deltas }) =>
    average(deltas?.map(({ delta }) => delta.inCelsius)),
  ),
};

/** The compiler knows the record's form here; the table forgets it again. */
function reading<Type extends RecordType>(
  recordType: Type,
  unit: string,
  valueOf: (record: Partial<RecordResult<Type>>) => number | undefined,
): Reading {
  return { recordType, unit, valueOf: valueOf as Reading['valueOf'] };
}

/** One value for a record that holds many, to a hundredth. */
function average(values: number[] = []): number | undefined {
  if (values.length === 0) return undefined;
  const sum = values.reduce((total, value) => total + value, 0);
  return Math.round((sum / values.length) * 100) / 100;
}

function minutesOf({ startTime, endTime }: HealthRecord): number | undefined {
  if (!startTime || !endTime) return undefined;
  return Math.round((Date.parse(endTime) - Date.parse(startTime)) / 60_000);
}
