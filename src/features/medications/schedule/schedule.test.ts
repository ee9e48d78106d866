import type { MedicationSchedule } from '@ambrel/api-client';
import { MedicationSubcategory, ScheduleType, t, Weekday } from '@ambrel/domain';

import { formatSchedule } from './formatSchedule';
import { addYears, expiryDay, type MedicationFormVariant } from './formVariants';
import { buildSchedule, DEFAULT_SCHEDULE_FIELDS, extractScheduleFields } from './scheduleFields';
import { nextInjectionDay } from './nextInjection';

const { CYCLE_BASED, X_PER_DAY, AS_NEEDED, RECURRING_INTERVAL, DAILY, DAILY_AT_TIME, WEEKDAYS } =
  ScheduleType;

it.each<[MedicationFormVariant, object, MedicationSchedule, string]>([
  ['daily_pill', { daysOn: '21' }, { type: DAILY }, 'Daily'],
  ['course', { countPerDay: '3' }, { type: X_PER_DAY, count: 3 }, '3x per day'],
  ['course', { countPerDay: '0' }, { type: X_PER_DAY, count: 1 }, '1x per day'],
  ['course', { countPerDay: ' 4 pills' }, { type: X_PER_DAY, count: 4 }, '4x per day'],
  [
    'cyclic',
    { daysOn: '21', daysOff: '7' },
    { type: CYCLE_BASED, daysOn: 21, daysOff: 7 },
    '21 days on / 7 days off',
  ],
  ['long_acting', {}, { type: AS_NEEDED }, 'As needed'],
  ['injection', { intervalDays: '28' }, { type: RECURRING_INTERVAL, intervalDays: 28 }, 'Every 28 days'],
  ['injection', { intervalDays: '' }, { type: RECURRING_INTERVAL, intervalDays: 84 }, 'Every 84 days'],
])('a %s with %j is stored, described and read back', (formVariant, fields, schedule, text) => {
  const built = buildSchedule({ ...DEFAULT_SCHEDULE_FIELDS, ...fields, formVariant });
  expect(built).toEqual(schedule);
  expect(formatSchedule(built, english)).toBe(text);
  expect(buildSchedule({ ...extractScheduleFields({ schedule: built }), formVariant })).toEqual(schedule);
});

it.each<[string, Parameters<typeof formatSchedule>[0]]>([
  ['Daily at 07:30, 19:30', { type: DAILY_AT_TIME, times: ['07:30', '19:30'] }],
  ['Mon, Fri', { type: WEEKDAYS, days: [Weekday.MON, Weekday.FRI] }],
  ['Every 0 days', { type: RECURRING_INTERVAL }],
  ['', { type: 'by_the_moon' as ScheduleType }],
  ['', undefined],
])('describes what the form does not know: "%s"', (text, schedule) =>
  expect(formatSchedule(schedule, english)).toBe(text),
);

it('reckons when a device has to be replaced by the calendar', () => {
  expect(expiryDay(MedicationSubcategory.IMPLANT, '2023-05-10')).toBe('2026-05-10');
  expect(expiryDay(MedicationSubcategory.PATCH, '2023-05-10')).toBeNull();
  expect(addYears({ date: '2024-02-29', years: 1 })).toBe('2025-03-01');
  expect(addYears({ date: '2024-02-29T00:00:00.000Z', years: 4 })).toBe('2028-02-29');
});

const english = (...[key, params]: Parameters<Parameters<typeof formatSchedule>[1]>) => t('en', key, params);

it('names the day of the next injection', () => {
  expect(nextInjectionDay('2026-03-01', 84)).toBe('2026-05-24');
});
