import { HealthSampleType, type healthSampleSchema } from '@ambrel/domain';
import type { z } from 'zod';

import { table } from '../store';
import type { Service } from '../types';

export type HealthSample = z.output<typeof healthSampleSchema>;

/** What her phone has measured, by kind and instant: a reading that comes twice is one. */
export const healthSamples = table<HealthSample>('health-samples');

/** When she last had her records deleted. Her phone still has the readings from before, and sends them again. */
const deletions = table<string>('health-sample-deletions');

export function forgetHealthSamples(service: Service, owner: string): void {
  service.store.empty(healthSamples, owner);
  service.store.rows(deletions, owner).put('latest', service.now().toISOString());
}

export function isForgotten({ store }: Service, owner: string, { timestamp }: HealthSample): boolean {
  const latest = store.rows(deletions, owner).get('latest');
  return latest !== undefined && Date.parse(timestamp) <= Date.parse(latest);
}

export const sampleKey = ({ type, timestamp }: HealthSample) => `${type} ${timestamp}`;

/** What the readings of a day come to. */
export interface DayMeasures {
  steps?: number;
  sleepMinutes?: number;
  exerciseMinutes?: number;
  waterMl?: number;
  wristTempDeviation?: number;
}

const MEASURES: Partial<Record<HealthSampleType, keyof DayMeasures>> = {
  [HealthSampleType.STEPS]: 'steps',
  [HealthSampleType.SLEEP]: 'sleepMinutes',
  [HealthSampleType.EXERCISE]: 'exerciseMinutes',
  [HealthSampleType.WATER]: 'waterMl',
  [HealthSampleType.WRIST_TEMPERATURE]: 'wristTempDeviation',
};

export function measuresByDay({ store }: Service, owner: string): Map<string, DayMeasures> {
  const days = new Map<string, DayMeasures>();
  for (const { type, date, value, unit } of store.rows(healthSamples, owner).list()) {
    const measure = MEASURES[type];
    const amount = Number(value);
    if (!measure || !Number.isFinite(amount) || unit === 'kcal') continue; // energy says nothing about minutes
    const day = days.get(date) ?? {};
    const isSum = measure !== 'wristTempDeviation';
    days.set(date, { ...day, [measure]: isSum ? (day[measure] ?? 0) + amount : amount });
  }
  return days;
}
