import { BleedingIntensity, CyclePhase } from '@ambrel/domain';

import { cycleStanding } from './cycleStanding';

const NOTHING = { cycle: null, prediction: null, calendarDay: null, log: null };
const startedOn = (startDate: string) => ({ ...NOTHING, cycle: { startDate } });

it.each([
  ['2024-03-08', '2024-03-08', 1],
  ['2024-03-08', '2024-03-11', 4], // America's clocks have changed in between
  ['2024-10-26T00:00:00.000Z', '2024-10-28', 3], // and Europe's. The day is the written one, wherever she is
  ['2024-02-28', '2024-03-01', 3],
])('a cycle from %s is on %s at day %i', (startDate, today, day) => {
  expect(cycleStanding({ ...startedOn(startDate), today }).dayOfCycle).toBe(day);
});

it.each([
  ['2024-03-12', -3, false],
  ['2024-03-11', -2, true],
  ['2024-03-07', 2, true],
  ['2024-03-06', 3, false],
])('on %s, %i days before her period, a new cycle is offered: %s', (today, daysToPeriod, isPeriodDue) => {
  const prediction = { predictedStart: '2024-03-09' };
  const standing = cycleStanding({ ...startedOn('2024-02-10'), prediction, today });
  expect(standing).toMatchObject({ daysToPeriod, isPeriodDue });
});

it.each([
  ['no cycle', NOTHING, true],
  ['a cycle without a prediction', startedOn('2024-03-01'), false],
])('with %s a new cycle is offered: %s', (_what, records, isPeriodDue) => {
  expect(cycleStanding({ ...records, today: '2024-03-09' }).isPeriodDue).toBe(isPeriodDue);
});

const menstrual = { phase: CyclePhase.MENSTRUAL };
it.each([
  ['the second day', { startDate: '2024-03-08' }, menstrual, null, true],
  [
    'a log without a word about it',
    { startDate: '2024-03-08' },
    menstrual,
    { bleedingIntensity: null },
    true,
  ],
  [
    'spotting',
    { startDate: '2024-03-08' },
    menstrual,
    { bleedingIntensity: BleedingIntensity.SPOTTING },
    false,
  ],
  ['the first day', { startDate: '2024-03-09' }, menstrual, null, false],
  ['another phase', { startDate: '2024-03-01' }, { phase: CyclePhase.FOLLICULAR }, null, false],
  ['a phase not known yet', { startDate: '2024-03-08' }, null, null, false],
  ['no cycle', null, menstrual, null, false],
])('asks about her period with %s: %4$s', (_what, cycle, calendarDay, log, isPeriodUnconfirmed) => {
  const standing = cycleStanding({ today: '2024-03-09', prediction: null, cycle, calendarDay, log });
  expect(standing.isPeriodUnconfirmed).toBe(isPeriodUnconfirmed);
});
