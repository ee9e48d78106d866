import { HealthSampleType } from '@ambrel/domain';
import { AppState } from 'react-native';

import { crashReporter } from '@/platform/crashReporter';
import { healthStore } from '@/platform/healthStore';
import { fillHealthStore } from '@/testing/healthStore';
import { requestHealthPermissions, syncHealthData, syncHealthDataDetailed } from './healthData';

afterEach(() => jest.restoreAllMocks());

const daysAgo = (days: number) => new Date(Date.now() - days * 24 * 60 * 60_000);
const flowOn = (days: number) => ({ time: daysAgo(days).toISOString(), flow: 2 });

it.each([
  [['MenstruationFlow', 'ReadHealthDataHistory'], 3],
  [['MenstruationFlow'], 1], // no more than the phone gives without that permission
  [['Steps'], 0],
])('finds her periods of half a year, as far as she allows it: %j', async (granted, found) => {
  fillHealthStore({ granted, records: { MenstruationFlow: [60, 32, 4].map(flowOn) } });
  const report = jest.spyOn(crashReporter, 'captureError');
  expect(await syncHealthData(daysAgo(180), [HealthSampleType.MENSTRUAL_FLOW])).toHaveLength(found);
  expect(report).not.toHaveBeenCalled();
});

it('reads for as long as the phone goes on answering', async () => {
  const steps = Array.from({ length: 2500 }, () => ({ startTime: daysAgo(1).toISOString(), count: 7 }));
  fillHealthStore({ granted: ['Steps'], records: { Steps: steps } });
  const readPage = healthStore.readRecords;
  jest.useFakeTimers();
  jest.spyOn(healthStore, 'readRecords').mockImplementation(async (...asked) => {
    await new Promise((resolve) => setTimeout(resolve, 20_000));
    return readPage(...asked);
  });
  const reading = syncHealthDataDetailed(daysAgo(2), [HealthSampleType.STEPS]);
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  const { samples, hadError } = await reading;
  expect([samples.length, hadError]).toEqual([2500, false]);
});

it('reads on after a kind that fails, and reports that one', async () => {
  const records = { Steps: [{ startTime: daysAgo(1).toISOString(), count: 7 }] };
  fillHealthStore({ granted: ['BasalBodyTemperature', 'Steps'], records, fails: ['BasalBodyTemperature'] });
  const report = jest.spyOn(crashReporter, 'captureError');

  const kinds = [HealthSampleType.BBT, HealthSampleType.STEPS];
  expect(await syncHealthDataDetailed(daysAgo(2), kinds)).toEqual({
    samples: [expect.objectContaining({ type: 'STEPS', value: 7 })],
    hadError: true,
  });
  expect(report).toHaveBeenCalledWith(expect.any(Error), {
    level: 'warning',
    tags: { feature: 'health-sync', phase: 'read', sampleType: 'BBT' },
  });
});

it.each([
  ['active', ['Steps'], true],
  ['active', ['BackgroundAccessPermission'], false], // nothing to read
  ['background', ['Steps'], false],
] as const)('asks for access while the app is %s, and gets %j', async (state, granted, isGranted) => {
  fillHealthStore({ granted: [...granted] });
  jest.replaceProperty(AppState, 'currentState', state);
  expect(await requestHealthPermissions()).toBe(isGranted);
});
