import type { Medication, MedicationIntake } from '@ambrel/api-client';
import { dayOfIntake, medicationDay, MedicationSubcategory, ScheduleType, Weekday } from '@ambrel/domain';

import { isDueOn, intakeDays, wasMissedOn } from './medicationDays';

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

it.each<[string, object, string, boolean]>([
  ['on its weekday', { schedule: mondays }, MONDAY, true],
  ['on another weekday', { schedule: mondays }, TUESDAY, false],
  ['on the last day before the break', { schedule: cycle(21, 7), startDate: '2024-02-20' }, MONDAY, true],
  ['in the break', { schedule: cycle(21, 7), startDate: '2024-02-20' }, TUESDAY, false],
  ['after the break', { schedule: cycle(21, 7), startDate: '2024-02-12' }, MONDAY, true],
  ['without a break, stored as 0 and 0', { schedule: cycle(0, 0), startDate: '2024-02-12' }, MONDAY, true],
  ['before its start', { startDate: TUESDAY }, MONDAY, false],
  ['on the day of its start', { startDate: `${MONDAY}T00:00:00.000Z` }, MONDAY, true],
  ['when it is worn', { schedule: cycle(21, 7), subcategory: MedicationSubcategory.RING }, MONDAY, false],
  ['when it is taken as needed', { schedule: { type: ScheduleType.AS_NEEDED } }, MONDAY, false],
])('a medication %s is due: %4$s', (_when, fields, day, isDue) => {
  expect(isDueOn(aMedication(fields), day)).toBe(isDue);
});

it.each<[string, object, string[], boolean]>([
  ['with nothing written down', { startDate: MONDAY }, [], true],
  ['with a record', { startDate: MONDAY }, [MONDAY], false],
  ['before its start', { startDate: TUESDAY }, [], false],
  ['on a day of rest', { schedule: { ...mondays, days: [Weekday.TUE] } }, ['2024-03-05'], false],
  ['as a pill that she has taken before', {}, ['2024-03-10'], true],
  ['as a pill that she has only just added', {}, [TUESDAY], false],
])('a medication %s was missed on Monday: %4$s', (_which, fields, days, isMissed) => {
  const intakes = days.map((date) => ({ medicationId: 'iron', date }) as MedicationIntake);
  expect(wasMissedOn(aMedication(fields), MONDAY, intakes)).toBe(isMissed);
});

it.each([0, 8, 16, 23])('a dose taken at %i:30 counts for that day on her own calendar', (hour) => {
  const moment = new Date(2024, 2, 11, hour, 30);
  const date = medicationDay(moment);
  expect(dayOfIntake({ date, takenAt: moment.toISOString() })).toBe(MONDAY);

  const { from, to } = intakeDays({ from: MONDAY, to: MONDAY });
  expect(from <= date && date <= to).toBe(true);
});

it('an intake that she wrote down for another day stays with that day', () => {
  expect(dayOfIntake({ date: '2024-03-05', takenAt: '2024-03-11T12:00:00.000Z' })).toBe('2024-03-05');
  expect(dayOfIntake({ date: '2024-03-05' })).toBe('2024-03-05');
});
