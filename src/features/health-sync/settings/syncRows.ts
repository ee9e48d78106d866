import { HealthSampleType, HealthSyncDirection, type TextKey } from '@ambrel/domain';

import type { IconName } from '@/ui';

interface SyncRow {
  sampleType: HealthSampleType;
  icon: IconName;
}

export const SYNC_CATEGORIES: { labelKey: TextKey; rows: SyncRow[] }[] = [
  {
    labelKey: 'health.categoryVitals',
    rows: [
      { sampleType: HealthSampleType.BBT, icon: 'thermometer' },
      { sampleType: HealthSampleType.RESTING_HEART_RATE, icon: 'heart' },
      { sampleType: HealthSampleType.HRV, icon: 'pulse' },
      { sampleType: HealthSampleType.SLEEP, icon: 'moon' },
      { sampleType: HealthSampleType.WEIGHT, icon: 'scale' },
    ],
  },
  {
    labelKey: 'health.categoryActivity',
    rows: [
      { sampleType: HealthSampleType.STEPS, icon: 'footsteps' },
      { sampleType: HealthSampleType.EXERCISE, icon: 'barbell' },
      { sampleType: HealthSampleType.WATER, icon: 'water' },
    ],
  },
  {
    labelKey: 'health.categoryCycle',
    rows: [
      { sampleType: HealthSampleType.MENSTRUAL_FLOW, icon: 'water' },
      { sampleType: HealthSampleType.OVULATION_TEST, icon: 'flask' },
    ],
  },
];

export const SYNC_DIRECTIONS: { value: HealthSyncDirection; symbol: string; labelKey: TextKey }[] = [
  { value: HealthSyncDirection.IMPORT, symbol: '←', labelKey: 'health.dirImport' },
  { value: HealthSyncDirection.EXPORT, symbol: '→', labelKey: 'health.dirExport' },
  { value: HealthSyncDirection.BOTH, symbol: '⇄', labelKey: 'health.dirBoth' },
  { value: HealthSyncDirection.OFF, symbol: '✕', labelKey: 'health.dirOff' },
];
