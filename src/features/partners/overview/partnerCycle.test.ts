/*
 * Checks the cycle arithmetic at its edges: the first and last days of a cycle, a fertile window
 * and a period, with and without a window. The cases vary a prediction whose cycle runs from 1 to
 * 28 March and pass today in as a string, so the results do not depend on the clock.
 */
import type { CyclePrediction } from '@ambrel/api-client';

import { buildCycleBar, computeNextPeriodIn, computePhase, findCurrentPrediction } from './partnerCycle';

/**
 * The ovulation date goes, too, since `computePhase` looks at it before the window.
 */
const NO_WINDOW = { fertileStart: null, fertileEnd: null, ovulationDate: null };

/** A cycle of 28 days from 1 March on, fertile on its days 11 to 16. The clocks change in America and in Europe. */
const aPrediction = (fields: Partial<CyclePrediction> = {}) =>
  ({
    predictedStart: '2024-03-29',
    predictedEnd: '2024-04-02',
    predictedLength: 28,
    fertileStart: '2024-03-11',
    fertileEnd: '2024-03-16',
    ovulationDate: '2024-03-15',
    ...fields,
  }) as CyclePrediction;

// 29 February lies 29 days before the predicted start, one more than the cycle has. The last day
// of the period still counts, the day after does not.
it.each([
  ['2024-02-29', false],
  ['2024-03-01', true],
  ['2024-04-02', true],
  ['2024-04-03', false],
])('on %s the prediction is the current one: %s', (today, isCurrent) => {
  expect(findCurrentPrediction({ today, predictions: [aPrediction()] }) !== null).toBe(isCurrent);
});

it.each([
  ['2024-03-28', 1],
  ['2024-03-29', 28], // a period that is due today is not the next one
  ['2024-04-27', null],
])('on %s the next period is %s days away', (today, days) => {
  // The later period comes first to show that the nearest one wins: on 28 March they are 29 days
  // and 1 day away.
  const predictions = [aPrediction({ predictedStart: '2024-04-26' }), aPrediction()];
  expect(computeNextPeriodIn({ today, predictions })).toBe(days);
});

// Without a window, ovulation covers days 12 to 15 of 28: round(28 × 0.4) + 1 and round(28 ×
// 0.55). In the last case the service's day 4 beats day 16, which the dates give.
it.each<[string, string, Partial<CyclePrediction>, number | null, string | null]>([
  ['the first days', '2024-03-05', {}, null, 'MENSTRUAL'],
  ['the days before the window', '2024-03-10', {}, null, 'FOLLICULAR'],
  ['its first day', '2024-03-11', {}, null, 'OVULATION'],
  ['its last day', '2024-03-16', {}, null, 'OVULATION'],
  ['the day after it', '2024-03-17', {}, null, 'LUTEAL'],
  ['an ovulation outside of it', '2024-03-18', { ovulationDate: '2024-03-18' }, null, 'OVULATION'],
  ['the last day of the next period', '2024-04-02', {}, null, 'MENSTRUAL'],
  ['the time after that', '2024-04-03', {}, null, null],
  ['day 11 without a window', '2024-03-11', NO_WINDOW, null, 'FOLLICULAR'],
  ['day 12 without a window', '2024-03-12', NO_WINDOW, null, 'OVULATION'],
  ['day 16 without a window', '2024-03-16', NO_WINDOW, null, 'LUTEAL'],
  ['a day that the service counts otherwise', '2024-03-16', NO_WINDOW, 4, 'MENSTRUAL'],
])('%s (%s) belongs to its phase', (_which, today, fields, cycleDay, phase) => {
  expect(computePhase({ today, prediction: aPrediction(fields), cycleDay })).toBe(phase);
});

// A window on days 11 to 16 leaves 5, 5, 6 and 12 days. One that starts on 20 February would begin
// on day -9 and is passed over for the usual days 12 to 15. Day 10 is marked at its middle, 9.5.
it.each<[string, string, Partial<CyclePrediction>, number | null, number[], number | null]>([
  ['follows the fertile window', '2024-03-10', {}, null, [5, 5, 6, 12], 9.5],
  ['has usual days without one', '2024-03-10', NO_WINDOW, null, [5, 6, 4, 13], 9.5],
  [
    'has them for a window of another cycle, too',
    '2024-03-10',
    { fertileStart: '2024-02-20' },
    10,
    [5, 6, 4, 13],
    9.5,
  ],
  ['begins anew with the period', '2024-03-29', NO_WINDOW, null, [5, 6, 4, 13], 0.5],
  ['has no mark on a day past its end', '2024-03-28', {}, 31, [5, 5, 6, 12], null],
  ['is empty without a length', '2024-03-10', { predictedLength: 0 }, 10, [], null],
])('the bar %s', (_rule, today, fields, cycleDay, days, marker) => {
  const bar = buildCycleBar({ today, prediction: aPrediction(fields), cycleDay });
  expect(bar.segments.map(({ fraction }) => Math.round(fraction * 28))).toEqual(days);
  expect(bar.markerFraction).toBe(marker && marker / 28);
});
