/*
 * Keeps the diary's table, and the blank day that the routes start from when a date has no log
 * yet.
 */
import type { DailyLog } from '@ambrel/api-client';
import { NOTHING_SAID, type WithWholeBleeding } from '@ambrel/domain';

import { table } from '../store';

export const dailyLogs = table<DailyLog>('daily-logs');

export type DayChange = WithWholeBleeding<Partial<DailyLog>>;

/**
 * Builds new lists on every call, so two blank days share none. It stores nothing: a day exists
 * only after a put.
 */
export const emptyLog = (date: string): DailyLog => ({
  date,
  ...NOTHING_SAID,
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
  notes: null,
  weightKg: null,
  weight: null,
  bloodPressureSys: null,
  bloodPressureDia: null,
  swelling: null,
  nausea: null,
  fetalMovement: null,
});
