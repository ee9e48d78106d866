import { check511, computeAvgDuration, computeAvgInterval } from './contractionRhythm';

const START = Date.parse('2026-03-05T20:00:00.000Z');
const at = (seconds: number) => new Date(START + seconds * 1000).toISOString();

/** Each as the second of its start and its length; one without a length still lasts. */
const contractions = (...all: [start: number, length?: number][]) =>
  all.map(([start, length], i) => ({
    id: String(i),
    startedAt: at(start),
    endedAt: length === undefined ? null : at(start + length),
    durationSeconds: length ?? null,
  }));

const slowEvening = contractions([0, 30], [20 * 60, 35], [45 * 60, 30], [60 * 60, 40]);
const everyFourMinutes = (from: number, to: number) =>
  contractions(
    ...Array.from({ length: (to - from) / 4 }, (_, i): [number, number] => [(from + i * 4) * 60, 65]),
  );

const check = (list: ReturnType<typeof contractions>, minutes: number) =>
  check511({ contractions: list, startedAt: at(0), now: START + minutes * 60_000 });

it('averages what has ended, in whatever order it comes', () => {
  const list = contractions([541, 61], [0, 60], [700], [240, 59]);
  expect(computeAvgDuration(list)).toBe(60);
  expect(computeAvgInterval(list)).toBe(271);
  expect(computeAvgInterval(contractions([0, 60]))).toBe(0);
});

it.each([
  ['every 5 minutes, a minute, for an hour', contractions([0, 60], [300, 60]), 60, [true, true, true]],
  ['a second too far apart', contractions([0, 60], [301, 60]), 60, [false, true, true]],
  ['just under a minute, which rounds up', contractions([0, 59], [300, 60]), 60, [true, true, true]],
  ['too short', contractions([0, 59], [300, 59]), 60, [true, false, true]],
  ['not for an hour yet', contractions([0, 60], [300, 60]), 59, [true, true, false]],
  ['one alone', contractions([0, 90]), 60, [false, true, true]],
  ['begun early', [...slowEvening, ...everyFourMinutes(180, 240)], 240, [true, true, true]],
  ['after a sleep', [...slowEvening, ...everyFourMinutes(540, 600)], 600, [true, true, true]],
  ['just woken by them', [...slowEvening, ...everyFourMinutes(540, 548)], 549, [true, true, false]],
])('tells whether it is time to go: %s', (_, list, minutes, [fiveMinApart, oneMinLong, oneHourDuration]) => {
  const is511 = fiveMinApart && oneMinLong && oneHourDuration;
  expect(check(list, minutes)).toEqual({ fiveMinApart, oneMinLong, oneHourDuration, is511 });
});
