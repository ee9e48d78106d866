/*
 * Checks the streak and the seven-day share against a fixed today. Each row of the table changes
 * some fields of a daily medication, adds intakes and names both expected figures. The last test
 * goes through changeMedication, to see that a pause leaves no gap.
 */
import {
  IntakeStatus,
  MedicationCategory,
  MedicationSubcategory,
  ScheduleType,
  Weekday,
} from '@ambrel/domain';

import { adherence } from './adherence';
import { changeMedication, type StoredMedication } from './medications';

const TODAY = '2024-03-15'; // a Friday

const aMedication = (fields: Partial<StoredMedication>): StoredMedication => ({
  id: 'm',
  name: 'Iron',
  category: MedicationCategory.SUPPLEMENT,
  subcategory: MedicationSubcategory.IRON,
  schedule: { type: ScheduleType.DAILY },
  isActive: true,
  createdOn: '2024-03-11',
  pauses: [],
  ...fields,
});

/**
 * Days go into the date unpadded, so they need two digits: 5 would give 2024-03-5, which matches
 * no day. Naming a day twice makes two doses.
 */
const taken = (...days: number[]) =>
  days.map((day, index) => ({
    id: String(index),
    medicationId: 'm',
    date: `2024-03-${day}`,
    status: IntakeStatus.TAKEN,
  }));

/**
 * as const makes the days readonly, so the row that uses them copies them into a new array.
 */
const weekdays = { type: ScheduleType.WEEKDAYS, days: [Weekday.MON, Weekday.THU] } as const;

// In the row of several doses, the 13th has 2 of 2 and the 14th 1 of 2. Today has none and is left
// out, which gives 3 of 4, and a streak of 0 because the last counted day has a gap. In the cycle
// row the 13th and 14th are rest days, so the 11th, 12th and 15th make a streak of 3.
it.each([
  ['has nothing to measure on the first day', { createdOn: TODAY }, [], 0, null],
  ['gives her until midnight for today', {}, taken(11, 12, 13, 14), 4, 1],
  ['counts today once it is taken', {}, taken(11, 12, 13, 14, 15), 5, 1],
  ['breaks the streak at a day without a record', {}, taken(11, 13, 14), 2, 3 / 4],
  [
    'asks only on the planned weekdays',
    { schedule: { ...weekdays, days: [...weekdays.days] } },
    taken(11, 14),
    2,
    1,
  ],
  [
    'rests in the break of a cycle',
    { schedule: { type: ScheduleType.CYCLE_BASED, daysOn: 2, daysOff: 2 }, startDate: '2024-03-11' },
    taken(11, 12, 15),
    3,
    1,
  ],
  [
    'counts a part of several doses a day',
    { schedule: { type: ScheduleType.X_PER_DAY, count: 2 }, createdOn: '2024-03-13' },
    taken(13, 13, 14),
    0,
    3 / 4,
  ],
  [
    'knows no daily dose of a ring, which is put in once',
    {
      subcategory: MedicationSubcategory.RING,
      schedule: { type: ScheduleType.CYCLE_BASED, daysOn: 21, daysOff: 7 },
    },
    taken(11),
    0,
    null,
  ],
  [
    'has no plan for what is taken as needed',
    { schedule: { type: ScheduleType.AS_NEEDED } },
    taken(12),
    0,
    null,
  ],
] as [string, Partial<StoredMedication>, ReturnType<typeof taken>, number, number | null][])(
  '%s',
  (_rule, fields, intakes, currentStreak, adherence7) => {
    expect(adherence(aMedication(fields), intakes, TODAY)).toMatchObject({ currentStreak, adherence7 });
  },
);

it('asks for nothing between the end of a course and its return', () => {
  const ended = aMedication({ endDate: '2024-03-12' });
  // The course ended after the 12th and returns on the 14th, so the pause is the 13th alone. The
  // 11th, 12th and 14th then follow each other as planned days.
  const resumed = changeMedication(ended, { isActive: true, endDate: null }, '2024-03-14');

  expect(adherence(ended, taken(11, 12), TODAY)).toMatchObject({ currentStreak: 2, adherence7: 1 });
  expect(adherence(resumed, taken(11, 12, 14), TODAY)).toMatchObject({ currentStreak: 3, adherence7: 1 });
});
