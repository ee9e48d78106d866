import { CyclePhase, getCycleDay, getCyclePhase } from '@ambrel/domain';

const { MENSTRUAL, FOLLICULAR, OVULATION, LUTEAL } = CyclePhase;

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
  const cycle = { cycleStartDate: '2026-03-01', cycleLength: null };
  expect(getCycleDay({ cycle, date })?.dayOfCycle).toBe(dayOfCycle);
});
