/*
 * Checks how a month is filled up to whole weeks, which days its grid asks for, and how weekdays
 * and months wrap around.
 */
import { getLeadingDates, getTrailingDates, getWeekdayKeys, rangeOfGrid, shiftMonth } from './months';

const FEBRUARY = { year: 2026, month: 1 }; // 28 days from a Sunday to a Saturday
const MARCH = { year: 2025, month: 2 }; // begins on a Saturday

// March 2025 in weeks from Monday has 5 cells before it. With its 31 days that makes 36, so 6 more
// complete the sixth week.
test.each([
  [FEBRUARY, 0, [], []],
  [FEBRUARY, 1, ['2026-01-26', '2026-01-31'], ['2026-03-01', '2026-03-01']],
  [MARCH, 1, ['2025-02-24', '2025-02-28'], ['2025-04-01', '2025-04-06']],
  [MARCH, 0, ['2025-02-23', '2025-02-28'], ['2025-04-01', '2025-04-05']],
])(
  '%j in weeks from weekday %i is filled up with the days around it',
  (month, firstDayOfWeek, leading, trailing) => {
    // Only the first and last day are compared, so a single day of filling shows up twice, as 1
    // March 2026 does.
    const ends = (days: string[]) => (days.length > 0 ? [days[0], days.at(-1)] : []);
    expect(ends(getLeadingDates({ ...month, firstDayOfWeek }))).toEqual(leading);
    expect(ends(getTrailingDates({ ...month, firstDayOfWeek }))).toEqual(trailing);
  },
);

test('asks for the day before the first cell as well', () => {
  // This month needs no leading days, so the extra day is the one right before the 1st.
  expect(rangeOfGrid({ ...FEBRUARY, firstDayOfWeek: 0 })).toEqual({
    startDate: '2026-01-31',
    endDate: '2026-02-28',
  });
});

test('a week may begin on any day, a year on any month', () => {
  expect(
    getWeekdayKeys(6)
      .map((key) => key.slice(-3))
      .join(),
  ).toBe('sat,sun,mon,tue,wed,thu,fri');
  expect(shiftMonth({ year: 2026, month: 0 }, -1)).toEqual({ year: 2025, month: 11 });
});
