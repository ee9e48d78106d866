import type { DailyLog } from '@ambrel/api-client';

import { table } from '../store';

export const dailyLogs = table<DailyLog>('daily-logs');

export const emptyLog = (date: string): DailyLog => ({
  date,
  bleedingIntensity: null,
  temperature: null,
  cervicalMucus: null,
  cervixHeight: null,
  cervixFirmness: null,
  cervixOpenness: null,
  symptoms: [],
  moods: [],
  stressLevel: null,
  stressTags: [],
  sexualActivities: [],
  testPhotos: [],
  contraceptionIntake: null,
  isPeriodStart: null,
  noBleedingConfirmed: false,
  notes: null,
  weightKg: null,
  weight: null,
  bloodPressureSys: null,
  bloodPressureDia: null,
  swelling: null,
  nausea: null,
  fetalMovement: null,
});
