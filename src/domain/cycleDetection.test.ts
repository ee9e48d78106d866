import { addDays, detectCyclesFromBleedingDays, formatDate } from '@ambrel/domain';

/** The days of periods, each given by its first day and its length. */
function bleeding(...periods: [start: string, length: number][]) {
  return periods.flatMap(([start, length]) =>
    Array.from({ length }, (_, i) => formatDate(addDays(new Date(`${start}T12:00`), i))),
  );
}

test('marked days in any order become periods, newest first', () => {
  const days = bleeding(['2025-02-26', 5], ['2025-01-01', 5], ['2025-01-29', 5]).reverse();
  expect(detectCyclesFromBleedingDays(days)).toEqual({
    lastPeriodStart: '2025-02-26',
    pastCycles: [
      { startDate: '2025-01-29', periodLength: 5 },
      { startDate: '2025-01-01', periodLength: 5 },
    ],
    typicalCycleLength: 28,
    typicalPeriodLength: 5,
  });
});

test.each([
  ['nothing marked', [], null, null],
  ['one day', bleeding(['2025-01-01', 1]), null, 1],
  ['a day without bleeding ends a period', ['2025-01-01', '2025-01-02', '2025-01-04'], 3, 2],
  ['a day marked twice counts once', ['2025-01-01', '2025-01-01', '2025-01-02'], null, 2],
  [
    'halves round up',
    bleeding(['2025-01-01', 3], ['2025-01-28', 6], ['2025-02-27', 6], ['2025-03-29', 3]),
    30,
    5,
  ],
  ['clocks change during the period', bleeding(['2025-03-07', 5], ['2025-03-28', 5]), 21, 5],
  ['lengths sort as numbers', bleeding(['2025-01-01', 9], ['2025-02-01', 10], ['2025-03-01', 10]), 30, 10],
])('typical lengths: %s', (_, days, typicalCycleLength, typicalPeriodLength) => {
  expect(detectCyclesFromBleedingDays(days)).toMatchObject({ typicalCycleLength, typicalPeriodLength });
});
