import { HealthSampleType, HealthSyncDirection, type TextKey } from '@ambrel/domain';

import type { IconName } from '@/ui';

interface SyncRow {
  sampleType: HealthSampleType;
  icon: IconName;
  labelKey: TextKey;
}

export const SYNC_CATEGORIES: { labelKey: TextKey; rows: SyncRow[] }[] = [
  {
    labelKey: 'health.categoryVitals',
    rows: [
      { sampleType: HealthSampleType.BBT, icon: 'thermometer', labelKey: 'health.bbt' },
      { sampleType: HealthSampleType.RESTING_HEART_RATE, icon: 'heart', labelKey: 'health.restingHr' },
      { sampleType: HealthSampleType.HRV, icon: 'pulse', labelKey: 'health.hrv' },
      { sampleType: HealthSampleType.SLEEP, icon: 'moon', labelKey: 'health.sleep' },
      { sampleType: HealthSampleType.WEIGHT, icon: 'scale', labelKey: 'health.weight' },
    ],
  },
  {
    labelKey: 'health.categoryActivity',
    rows: [
      { sampleType: HealthSampleType.STEPS, icon: 'footsteps', labelKey: 'health.steps' },
      { sampleType: HealthSampleType.EXERCISE, icon: 'barbell', labelKey: 'health.exercise' },
      { sampleType: HealthSampleType.WATER, icon: 'water', labelKey: 'health.water' },
    ],
  },
  {
    labelKey: 'health.categoryCycle',
    rows: [
      { sampleType: HealthSampleType.MENSTRUAL_FLOW, icon: 'water', labelKey: 'health.menstrualFlow' },
      { sampleType: HealthSampleType.OVULATION_TEST, icon: 'flask', labelKey: 'health.ovulationTest' },
    ],
  },
];

export const SYNC_DIRECTIONS: { value: HealthSyncDirection; symbol: string; labelKey: TextKey }[] = [
  { value: HealthSyncDirection.IMPORT, symbol: '←', labelKey: 'health.dirImport' },
  { value: HealthSyncDirection.EXPORT, symbol: '→', labelKey: 'health.dirExport' },
  { value: HealthSyncDirection.BOTH, symbol: '⇄', labelKey: 'health.dirBoth' },
  { value: HealthSyncDirection.OFF, symbol: '✕', labelKey: 'health.dirOff' },
];
