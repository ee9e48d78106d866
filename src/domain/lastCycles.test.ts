/*
 * Checks which cycles count as finished, how few are too few to compare, and how many of them the
 * chart keeps.
 */
import { CycleStatus, lastCycles } from '@ambrel/domain';

const aCycle = (month: number, length: number | null, status = CycleStatus.COMPLETED) => ({
  startDate: `2024-${String(month).padStart(2, '0')}-01`,
  length,
  status,
});

it('compares no fewer than three finished cycles', () => {
  const [first, second, third] = [aCycle(1, 26), aCycle(2, 27), aCycle(3, 30)];
  const unfinished = [
    aCycle(4, null),
    aCycle(5, 28, CycleStatus.SKIPPED),
    aCycle(6, null, CycleStatus.ACTIVE),
  ];
  // Only two of these five entries are completed with a length, so there is no result. The third
  // makes (26 + 27 + 30) / 3 = 27.67, rounded to 28.
  expect(lastCycles([first, second, ...unfinished])).toBeNull();
  expect(lastCycles([first, second, third, ...unfinished])).toMatchObject({ average: 28 });
});

it('shows the last eight, the oldest first', () => {
  // The 50 belongs to the oldest of nine cycles and has to drop out; the other eight add up to
  // 196.
  const lengths = [50, 21, 22, 23, 24, 25, 26, 27, 28];
  const newestFirst = lengths.map((length, index) => aCycle(index + 1, length)).reverse();
  const chart = lastCycles(newestFirst)!;
  expect(chart.bars.map(({ value }) => value)).toEqual(lengths.slice(1));
  expect(chart.average).toBe(25); // 24.5
});
