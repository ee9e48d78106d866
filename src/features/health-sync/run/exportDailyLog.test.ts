import { apiClient, ApiProvider, useDeleteDailyLog, useUpsertDailyLog } from '@ambrel/api-client';
import { BleedingIntensity, flowOf, formatDate, NOTHING_SAID } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { plainStore } from '@/platform/plainStore';
import { fillHealthStore, writtenHealthRecords } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { requestHealthPermissions, syncHealthData, syncHealthDataDetailed } from '../healthData';
import { useHealthSync } from '../useHealthSync';
import { exportDailyLog, withdrawFromDay } from './exportDailyLog';

startLocalService();

const date = '2026-03-29'; // the clocks change in Berlin
const aDay = {
  date,
  source: 'MANUAL',
  bleedingIntensity: BleedingIntensity.SPOTTING,
  temperature: 36.55,
} as const;
const flow = { recordType: 'MenstruationFlow', flow: 0, time: new Date(2026, 2, 29, 12).toISOString() };
const temperature = {
  recordType: 'BasalBodyTemperature',
  temperature: { value: 36.55, unit: 'celsius' },
  measurementLocation: 4,
  time: new Date(2026, 2, 29, 7).toISOString(),
};

beforeEach(async () => {
  fillHealthStore({ granted: ['MenstruationFlow', 'BasalBodyTemperature'] });
  await signIn('fresh@example.com');
});

afterEach(() => jest.restoreAllMocks());

const choose = (directions: Record<string, string>) =>
  apiClient.put('/health-sync/directions', {
    preferences: Object.entries(directions).map(([sampleType, direction]) => ({ sampleType, direction })),
  });

it.each([
  [{ MENSTRUAL_FLOW: 'BOTH' }, [flow]],
  [{ MENSTRUAL_FLOW: 'EXPORT', BBT: 'EXPORT' }, [flow, temperature]],
  [{ MENSTRUAL_FLOW: 'IMPORT', BBT: 'OFF' }, []],
])('writes a saved day as far as she lets it out: %j', async (directions, records) => {
  await choose(directions);
  await exportDailyLog(aDay);
  expect(writtenHealthRecords()).toEqual(records.map((record) => expect.objectContaining(record)));
});

it('puts a corrected day in the place of the first, and writes none that came from there', async () => {
  await choose({ MENSTRUAL_FLOW: 'BOTH' });
  await exportDailyLog(aDay);
  await exportDailyLog({ ...aDay, bleedingIntensity: BleedingIntensity.HEAVY });
  await exportDailyLog({ ...aDay, date: '2026-03-30', source: 'HEALTH_KIT' });
  expect(writtenHealthRecords()).toEqual([expect.objectContaining({ ...flow, flow: 3 })]);
});

it('dates what she logs early in the day before now, since the phone takes nothing from the future', async () => {
  const early = new Date().setHours(6, 30, 0, 0);
  jest.spyOn(Date, 'now').mockReturnValue(early);
  await signIn('fresh@example.com'); // again: a session from the middle of the night has run out by then
  await choose({ MENSTRUAL_FLOW: 'EXPORT', BBT: 'EXPORT' });
  await exportDailyLog({ ...aDay, date: formatDate(new Date()) });
  const time = new Date(early).toISOString();
  expect(writtenHealthRecords()).toEqual([
    expect.objectContaining({ flow: 0, time }),
    expect.objectContaining({ measurementLocation: 4, time }),
  ]);
});

it('takes out what she removes from a day or with it, whatever she lets out by then', async () => {
  await choose({ MENSTRUAL_FLOW: 'BOTH', BBT: 'BOTH' });
  const { result } = renderHook(
    () => ({ ...useHealthSync(), save: useUpsertDailyLog(), remove: useDeleteDailyLog() }),
    { wrapper: ApiProvider },
  );
  const saved = { date, bleedingIntensity: BleedingIntensity.LIGHT, temperature: 36.55 };
  await act(() => result.current.save.mutateAsync({ ...saved, ...flowOf(BleedingIntensity.LIGHT, null) }));
  await exportDailyLog({ ...saved, source: 'MANUAL' });
  await exportDailyLog({ ...saved, source: 'MANUAL', date: '2026-03-30' });
  await choose({ MENSTRUAL_FLOW: 'OFF' });

  await act(() => result.current.save.mutateAsync({ date, ...NOTHING_SAID }));
  await waitFor(() => expect(writtenHealthRecords()).toHaveLength(3));
  expect(writtenHealthRecords()).toContainEqual(expect.objectContaining(temperature));
  await act(() => result.current.remove.mutateAsync(date));
  await waitFor(() => expect(writtenHealthRecords()).toHaveLength(2));
});

it("writes nothing of hers on a phone that is someone else's, and takes nothing out there", async () => {
  await requestHealthPermissions(); // Noor's
  await choose({ MENSTRUAL_FLOW: 'BOTH' });
  await exportDailyLog(aDay);
  await signIn('period@example.com');
  await choose({ MENSTRUAL_FLOW: 'BOTH' });
  await exportDailyLog({ ...aDay, date: '2026-03-30' });
  await withdrawFromDay({ date, bleedingIntensity: null, temperature: null });
  expect(writtenHealthRecords()).toEqual([expect.objectContaining(flow)]);
});

it('never fails, and goes on with the next day', async () => {
  await choose({ MENSTRUAL_FLOW: 'BOTH' });
  jest.spyOn(plainStore, 'get').mockRejectedValueOnce(new Error('The disk is full'));
  await expect(exportDailyLog(aDay)).resolves.toBeUndefined();
  await exportDailyLog({ ...aDay, date: '2026-03-30' });
  expect(writtenHealthRecords()).toHaveLength(1);

  fillHealthStore({ granted: [] });
  await expect(exportDailyLog(aDay)).resolves.toBeUndefined();
});

it('does not bring back a day that she has deleted, but finds it for a new account', async () => {
  await choose({ MENSTRUAL_FLOW: 'BOTH' });
  const today = formatDate(new Date());
  await exportDailyLog({ ...aDay, date: today });
  const [record] = writtenHealthRecords();
  const time = new Date(Date.now() - 60_000).toISOString(); // not this very moment
  fillHealthStore({ granted: ['MenstruationFlow'], records: { MenstruationFlow: [{ ...record, time }] } });

  const since = new Date(Date.now() - 48 * 60 * 60_000);
  expect(await syncHealthDataDetailed(since)).toEqual({ samples: [], hadError: false });
  expect(await syncHealthData(since)).toHaveLength(1);
});
