import type { HealthSyncDirectionSetting } from '@ambrel/api-client';
import { HealthSampleType, HealthSyncDirection, isHealthImported } from '@ambrel/domain';

/** In the order in which they are read. */
export const DEFAULT_SAMPLE_TYPES = [
  HealthSampleType.MENSTRUAL_FLOW,
  HealthSampleType.BBT,
  HealthSampleType.WRIST_TEMPERATURE,
  HealthSampleType.HEART_RATE,
  HealthSampleType.RESTING_HEART_RATE,
  HealthSampleType.HRV,
  HealthSampleType.SLEEP,
  HealthSampleType.STEPS,
  HealthSampleType.EXERCISE,
  HealthSampleType.WEIGHT,
  HealthSampleType.WATER,
  HealthSampleType.OVULATION_TEST,
];

export type DirectionMap = ReadonlyMap<HealthSampleType, HealthSyncDirection>;

export const toDirectionMap = (settings: HealthSyncDirectionSetting[] | null | undefined): DirectionMap =>
  new Map(settings?.map(({ sampleType, direction }) => [sampleType, direction]));

const { IMPORT, EXPORT, BOTH } = HealthSyncDirection;

export const filterImportTypes = (
  sampleTypes: HealthSampleType[] = DEFAULT_SAMPLE_TYPES,
  directions: DirectionMap = new Map(),
): HealthSampleType[] => sampleTypes.filter((type) => isHealthImported(type, directions));

/** Nothing goes out before she has said so. */
export const isExportAllowed = (sampleType: HealthSampleType, directions: DirectionMap): boolean =>
  [EXPORT, BOTH].includes(directions.get(sampleType) ?? IMPORT);
