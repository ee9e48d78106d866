import { HealthSampleType, HealthSyncDirection } from './enums/health';

/** Two kinds have no choice of their own. They go the way of the one that they are closest to. */
const CLOSEST: Partial<Record<HealthSampleType, HealthSampleType>> = {
  [HealthSampleType.HEART_RATE]: HealthSampleType.RESTING_HEART_RATE,
  [HealthSampleType.WRIST_TEMPERATURE]: HealthSampleType.BBT,
};

const { IMPORT, BOTH } = HealthSyncDirection;

/** Whether readings of this kind come in. They do unless she has said otherwise. */
export function isHealthImported(
  type: HealthSampleType,
  directions: ReadonlyMap<HealthSampleType, HealthSyncDirection>,
): boolean {
  const closest = CLOSEST[type];
  const direction = directions.get(type) ?? (closest && directions.get(closest)) ?? IMPORT;
  return direction === IMPORT || direction === BOTH;
}
