import { HealthSampleType, type TextKey } from '@ambrel/domain';

/** What she measured, in her words. Two kinds go by the name of the one that they are closest to. */
export const SYNC_STATE_LABEL_KEYS: Record<HealthSampleType, TextKey> = {
  [HealthSampleType.BBT]: 'health.bbt',
  [HealthSampleType.HEART_RATE]: 'health.restingHr',
  [HealthSampleType.RESTING_HEART_RATE]: 'health.restingHr',
  [HealthSampleType.HRV]: 'health.hrv',
  [HealthSampleType.SLEEP]: 'health.sleep',
  [HealthSampleType.MENSTRUAL_FLOW]: 'health.menstrualFlow',
  [HealthSampleType.OVULATION_TEST]: 'health.ovulationTest',
  [HealthSampleType.EXERCISE]: 'health.exercise',
  [HealthSampleType.STEPS]: 'health.steps',
  [HealthSampleType.WATER]: 'health.water',
  [HealthSampleType.WEIGHT]: 'health.weight',
  [HealthSampleType.WRIST_TEMPERATURE]: 'health.bbt',
};
