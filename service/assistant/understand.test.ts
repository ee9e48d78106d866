/*
 * Checks which findings understand draws from a message and to which day it assigns them, with a
 * fixed today so that relative days have one right answer.
 */
import { understand } from './understand';

// a Tuesday
const today = '2026-12-22';

// With today a Tuesday, "Monday" is the 21st, and December 24 has not come yet, so it falls in
// 2025. A temperature of 98.2 is read as Fahrenheit: (98.2 - 32) × 5 / 9 gives 36.78 °C.
test.each<[message: string, told: string[]]>([
  ['I have bad cramps and a headache', ['2026-12-22 cramps', '2026-12-22 headache']],
  ['Cramps yesterday and a headache today', ['2026-12-21 cramps', '2026-12-22 headache']],
  ['My period started 3 days ago, heavy', ['2026-12-19 the first day of your period, heavy bleeding']],
  ['Spotting and bloated on Monday', ['2026-12-21 spotting', '2026-12-21 bloating']],
  ['on December 24 I felt sad', ['2025-12-24 feeling sad']],
  ['My temperature was 98.2 degrees', ['2026-12-22 36.78 °C']],
  ['I weigh 62,5 kg.', ['2026-12-22 62.5 kg']],
  ['Note: call Dr. Lee, tomorrow at 5', ['2026-12-22 "call Dr. Lee, tomorrow at 5"']],
  ['Lower back pain 7/10', ['2026-12-22 lower back pain']],

  // what takes a word back, or only asks about it
  ["I don't have cramps but I'm very tired", ['2026-12-22 fatigue']],
  ['My headache is gone', []],
  ["I'm late, my period hasn't started", []],
  ['Is bleeding normal after sex?', []],
  ['When is my next period?', []],
])('understands "%s"', (message, told) => {
  // The talk's day is today as well, so parts that name no day land there.
  const days = [...understand({ message, today, day: today }).told];
  expect(days.flatMap(([day, findings]) => findings.map(({ summary }) => `${day} ${summary}`))).toEqual(told);
});
