import { type BleedingIntensity, HealthSampleType } from '@ambrel/domain';

import { fillHealthStore, writtenHealthRecords } from '@/testing/healthStore';
import { androidProvider } from './androidProvider';
import { READINGS } from './readings';

// What the phone answers holds every measure in all of its units.
it.each([
  ['BBT', { temperature: { inCelsius: 36.5, inFahrenheit: 97.7 } }, 36.5, 'celsius'],
  ['WEIGHT', { weight: { inKilograms: 61, inPounds: 134.5, inGrams: 61_000 } }, 61, 'kg'],
  ['WATER', { volume: { inMilliliters: 250, inLiters: 0.25 } }, 250, 'ml'],
  ['EXERCISE', { energy: { inKilocalories: 120, inCalories: 120_000, inKilojoules: 502 } }, 120, 'kcal'],
  ['RESTING_HEART_RATE', { beatsPerMinute: 58 }, 58, 'bpm'],
  ['HRV', { heartRateVariabilityMillis: 42 }, 42, 'ms'],
  ['OVULATION_TEST', { result: 1 }, 1, 'result'],
] as const)('reads %s in the unit that the service stores', async (type, measure, value, unit) => {
  const time = new Date(Date.now() - 60_000).toISOString();
  const { recordType } = READINGS[HealthSampleType[type]];
  fillHealthStore({ granted: [recordType], records: { [recordType]: [{ time, ...measure }] } });
  const samples = await androidProvider.readSamples(HealthSampleType[type], new Date(Date.now() - 120_000));
  expect(samples).toEqual([expect.objectContaining({ value, unit })]);
});

it('writes each flow as strong as it was', async () => {
  for (const [index, flow] of ['SPOTTING', 'LIGHT', 'MEDIUM', 'HEAVY'].entries()) {
    fillHealthStore({ granted: ['MenstruationFlow'] });
    await androidProvider.writeMenstrualFlow(new Date(2026, 2, 1), flow as BleedingIntensity);
    expect(writtenHealthRecords()).toEqual([expect.objectContaining({ flow: index })]);
  }
});
