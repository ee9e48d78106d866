/*
 * Holds the phase, the cycle day and the pregnancy risk to tables of examples, many of them on the
 * two sides of a boundary. The tests build on one another: getCyclePhase is checked alone first,
 * then standingOfDay, which takes its phase from it and adds the risk.
 */
import { CyclePhase, getCycleDay, getCyclePhase, PregnancyRisk, standingOfDay } from '@ambrel/domain';

const { MENSTRUAL, FOLLICULAR, OVULATION, LUTEAL } = CyclePhase;
const { NONE, LOW, MEDIUM, HIGH } = PregnancyRisk;

// Without lengths, ovulation is on day 28 - 14 = 14 and its window runs from day 9 to 15. With 19
// days it is on day 5, so the window ends on day 6.
test.each([
  [5, {}, MENSTRUAL],
  [8, {}, FOLLICULAR],
  [9, {}, OVULATION],
  [15, {}, OVULATION],
  [16, {}, LUTEAL],
  [10, { periodLength: 10 }, MENSTRUAL], // a long period wins over the days around ovulation
  [6, { cycleLength: 19 }, OVULATION],
  [7, { cycleLength: 19 }, LUTEAL],
])('day %d of a cycle with %j is %s', (dayOfCycle, lengths, phase) => {
  expect(getCyclePhase({ dayOfCycle, ...lengths })).toBe(phase);
});

test.each([
  ['2026-02-28', undefined],
  ['2026-03-01', 1],
  ['2026-03-28', 28],
  ['2026-03-29', undefined],
])('%s is day %s of the cycle that starts on 1 March', (date, dayOfCycle) => {
  // A null length counts as 28 days, which makes the 29th of March fall outside.
  const cycle = { cycleStartDate: '2026-03-01', cycleLength: null };
  expect(getCycleDay({ cycle, date })?.dayOfCycle).toBe(dayOfCycle);
});

/**
 * Three lengths are the fewest that allow NONE. With 28 the doubtful days stay 8 to 19, as 28 - 18
 * = 10 and 28 - 11 = 17 lie within.
 */
const EVEN = { knownLengths: [28, 28, 28] };

// A cycle of 31 days stretches the doubt to day 31 - 11 = 20, one of 23 days brings it forward to
// day 23 - 18 = 5.
test.each<[number, object, CyclePhase | null, PregnancyRisk | null]>([
  [7, EVEN, FOLLICULAR, LOW],
  [5, EVEN, MENSTRUAL, NONE],
  [9, EVEN, OVULATION, MEDIUM],
  [12, EVEN, OVULATION, HIGH],
  [14, { periodLength: 14, ...EVEN }, MENSTRUAL, HIGH],
  [19, EVEN, LUTEAL, LOW],
  [20, EVEN, LUTEAL, NONE],
  [20, { knownLengths: [28, 28] }, LUTEAL, LOW],
  [20, { knownLengths: [28, 31, 28] }, LUTEAL, LOW], // an ovulation may come as late as in her longest cycle
  [5, { knownLengths: [28, 23, 28] }, MENSTRUAL, LOW], // or as early as in her shortest
  [25, { hasFertileSign: true, ...EVEN }, LUTEAL, LOW],
  [3, { ovulates: false }, MENSTRUAL, null],
  [14, { ovulates: false }, null, null],
  [29, { isOverdue: true, ...EVEN }, null, null],
])('day %d with %j stands in phase %s, at a risk that is %s', (dayOfCycle, known, phase, pregnancyRisk) => {
  expect(standingOfDay({ dayOfCycle, ...known })).toMatchObject({ phase, pregnancyRisk });
});
