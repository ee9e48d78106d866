/*
 * Builds histories of completed cycles from bare lengths and checks the figures and the bars that
 * cycleLengthChart makes of them.
 */
import { CycleStatus } from '@ambrel/domain';

import { cycleLengthChart } from './cycleLengthChart';

const cycles = (...lengths: number[]) =>
  lengths.map((length, month) => ({
    startDate: `2024-${String(month + 1).padStart(2, '0')}-01`,
    length,
    status: CycleStatus.COMPLETED,
  }));

// A spread of exactly 7 still counts as regular. In the last case only the latest six of eight
// cycles count, so both 60s drop out.
it.each([
  [[28, 29, 35], { average: 31, variation: 7, regularity: 'regular', band: { from: 29, to: 33 } }],
  [[26, 27, 36], { average: 30, variation: 10, regularity: 'irregular', band: { from: 28, to: 32 } }],
  [[28, 29, 28, 29], { average: 29, variation: 1, regularity: 'regular' }],
  [[60, 60, 28, 28, 28, 28, 28, 28], { average: 28, variation: 0, regularity: 'regular' }],
])('judges cycles of %j days', (lengths, expected) => {
  expect(cycleLengthChart(cycles(...lengths))).toMatchObject(expected);
});

// The cycles are handed over in reverse, so the bars must be put in order of their dates.
it('shows the month in which each cycle began, and the latest stands out', () => {
  const { bars } = cycleLengthChart(cycles(27, 28, 30).reverse())!;
  expect(bars).toEqual([
    { value: 27, caption: '27', label: 'Jan', highlight: false },
    { value: 28, caption: '28', label: 'Feb', highlight: false },
    { value: 30, caption: '30', label: 'Mar', highlight: true },
  ]);
});
