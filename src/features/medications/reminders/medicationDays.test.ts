import type { Medication, MedicationIntake } from '@ambrel/api-client';
import { MedicationSubcategory, ScheduleType, Weekday } from '@ambrel/domain';

import { isDueOn, wasMissedOn } from './medicationDays';

const MONDAY = '2024-03-11'; // the day after America's clocks have changed
const TUESDAY = '2024-03-12';
const cycle = (daysOn: number, daysOff: number) =>
  ({ type: ScheduleType.CYCLE_BASED, daysOn, daysOff }) as const;
const mondays = { type: ScheduleType.WEEKDAYS, days: [Weekday.MON] } as const;

const aMedication = (fields: object) =>
  ({
    id: 'iron',
    subcategory: MedicationSubcategory.IRON,
    schedule: { type: ScheduleType.DAILY },
    ...fields,
  }) as Medication;

it.each<[string, boolean, object, string]>([
  ['on its weekday', true, { schedule: mondays }, MONDAY],
  ['on another weekday', false, { schedule: mondays }, TUESDAY],
  ['on the last day before the break', true, { schedule: cycle(21, 7), startDate: '2024-02-20' }, MONDAY],
  ['in the break', false, { schedule: cycle(21, 7), startDate: '2024-02-20' }, TUESDAY],
  ['after the break', true, { schedule: cycle(21, 7), startDate: '2024-02-12' }, MONDAY],
  ['without a break, stored as 0 and 0', true, { schedule: cycle(0, 0), startDate: '2024-02-12' }, MONDAY],
  ['before its start', false, { startDate: TUESDAY }, MONDAY],
  ['on the day of its start', true, { startDate: `${MONDAY}T00:00:00.000Z` }, MONDAY],
  ['on its last day', true, { endDate: MONDAY }, MONDAY],
  ['after its end', false, { endDate: MONDAY }, TUESDAY],
  ['when it is worn', false, { schedule: cycle(21, 7), subcategory: MedicationSubcategory.RING }, MONDAY],
  ['when it is taken as needed', false, { schedule: { type: ScheduleType.AS_NEEDED } }, MONDAY],
])('a medication %s is due: %s', (_when, isDue, fields, day) => {
  expect(isDueOn(aMedication(fields), day)).toBe(isDue);
});

it.each<[string, boolean, object, string[]]>([
  ['with nothing written down', true, { startDate: MONDAY }, []],
  ['with a record', false, { startDate: MONDAY }, [MONDAY]],
  ['before its start', false, { startDate: TUESDAY }, []],
  ['on a day of rest', false, { schedule: { ...mondays, days: [Weekday.TUE] } }, ['2024-03-05']],
  ['as a pill that she has taken before', true, {}, ['2024-03-10']],
  ['as a pill that she has only just added', false, {}, [TUESDAY]],
])('a medication %s was missed on Monday: %s', (_which, isMissed, fields, days) => {
  const intakes = days.map((date) => ({ medicationId: 'iron', date }) as MedicationIntake);
  expect(wasMissedOn(aMedication(fields), MONDAY, intakes)).toBe(isMissed);
});
