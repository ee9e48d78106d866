/*
 * Turns lists of temperatures into calendar days and checks the curve made of them, from the least
 * number of values to the labels below it.
 */
import { addToDay } from '@ambrel/domain';

import { temperatureCurve } from './temperatureCurve';

/**
 * Days are named by their index in the list of temperatures; wrist maps an index to a deviation.
 */
interface Marks {
  wrist?: Record<number, number>;
  fertile?: number[];
  ovulation?: number[];
}

/**
 * The dates run across the leap day of 2024: index 9 is 29 February.
 */
const daysOf = (temperatures: (number | null)[], { wrist = {}, fertile = [], ovulation = [] }: Marks = {}) =>
  temperatures.map((temperature, index) => ({
    date: addToDay('2024-02-20', index),
    isFertile: fertile.includes(index),
    isOvulation: ovulation.includes(index),
    log: { temperature, wristTempDeviation: wrist[index] ?? null },
  }));
const month = (marks: Marks) => temperatureCurve(daysOf(Array(36).fill(36.5), marks))!;

it('needs three temperatures, and keeps the gaps between them', () => {
  // The gap doesn't count as a temperature, so only two are left here.
  expect(temperatureCurve(daysOf([36.4, null, 36.5]))).toBeNull();
  expect(temperatureCurve(daysOf([36.4, null, 36.5, 36.6]).reverse())!.bbt).toEqual([36.4, null, 36.5, 36.6]);
});

it('draws the wrist around her usual temperature, once there is enough of it', () => {
  // These average 36.7, so a deviation of -0.2 is drawn at 36.5. One of 0 counts as a value, yet
  // two values are too few.
  const temperatures = [37, 36.4, 36.8, 36.6];
  const { wrist } = temperatureCurve(daysOf(temperatures, { wrist: { 0: -0.2, 2: 0, 3: 0.1 } }))!;
  expect(wrist).toEqual([expect.closeTo(36.5), null, expect.closeTo(36.7), expect.closeTo(36.8)]);
  expect(temperatureCurve(daysOf(temperatures, { wrist: { 0: -0.2, 2: 0 } }))!.wrist).toBeNull();
});

// The two days missing between 12 and 15 are bridged, the 25 between 4 and 30 aren't.
it.each([
  [[], []],
  [[10, 11, 12, 15], [[10, 15]]],
  // of two cycles: the weeks between them are not fertile
  [
    [2, 3, 4, 30, 31, 32],
    [
      [2, 4],
      [30, 32],
    ],
  ],
])('shades the fertile days %j', (fertile, bands) => {
  expect(month({ fertile }).fertileBands.map(({ fromIndex, toIndex }) => [fromIndex, toIndex])).toEqual(
    bands,
  );
});

// Of two ovulations the first is marked. The 37 equals the average of 36.9, 37 and 37.1, the
// temperatures from that day on.
it.each([
  [[36.4, 36.9, 37, 37.1], [1, 3], 1, 37],
  [[36.4, 36.5, 36.4, 36.9], [3], 3, null], // one temperature makes no line
  [[36.4, 36.5, 36.4], [], null, null],
])('of %j with an ovulation on %j', (temperatures, ovulation, ovulationIndex, coverLine) => {
  const curve = temperatureCurve(daysOf(temperatures, { ovulation }))!;
  expect(curve.ovulationIndex).toBe(ovulationIndex);
  // Rounded against floating-point noise; the && lets null through.
  expect(curve.coverLine && Math.round(curve.coverLine * 100) / 100).toBe(coverLine);
});

// Of 36 days, index 35 is both the last and a full week after 28, so it is named once.
it('names a day of each week, and today', () => {
  const labels = month({}).xLabels.map(({ index, text }) => `${index} ${text}`);
  expect(labels).toEqual(['0 02/20', '7 02/27', '14 03/05', '21 03/12', '28 03/19', '35 03/26']);
});
