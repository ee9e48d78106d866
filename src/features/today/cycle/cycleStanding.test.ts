/*
 * Checks cycleStanding with fixed dates, so no result depends on the day of the run. The tables
 * cover the day count, the window in which a new cycle is offered, and the question whether her
 * period goes on. Rows start from shared records and change what matters to the case.
 */
import { BleedingIntensity, CyclePhase } from '@ambrel/domain';

import { cycleStanding } from './cycleStanding';

const NOTHING = { cycle: null, prediction: null, calendarDay: null, log: null, yesterdayLog: null };
const startedOn = (startDate: string) => ({ ...NOTHING, cycle: { startDate } });

// The start day counts as day 1, so three days after it is day 4. 2024 is a leap year: 29 February
// lies between the last two dates and makes 1 March day 3.
it.each([
  ['2024-03-08', '2024-03-08', 1],
  ['2024-03-08', '2024-03-11', 4], // America's clocks have changed in between
  ['2024-10-26T00:00:00.000Z', '2024-10-28', 3], // and Europe's. The day is the written one, wherever she is
  ['2024-02-28', '2024-03-01', 3],
])('a cycle from %s is on %s at day %i', (startDate, today, day) => {
  expect(cycleStanding({ ...startedOn(startDate), today }).dayOfCycle).toBe(day);
});

// Negative numbers mean that the predicted day has passed. The window reaches two days to either
// side, and the rows at three show where it ends.
it.each([
  ['2024-03-12', -3, false],
  ['2024-03-11', -2, true],
  ['2024-03-07', 2, true],
  ['2024-03-06', 3, false],
])('on %s, %i days before her period, a new cycle is offered: %s', (today, daysToPeriod, isPeriodDue) => {
  const prediction = { predictedStart: '2024-03-09' };
  // The cycle has to be there, because without one a new cycle is offered whatever the prediction
  // says.
  const standing = cycleStanding({ ...startedOn('2024-02-10'), prediction, today });
  expect(standing).toMatchObject({ daysToPeriod, isPeriodDue });
});

it.each([
  ['no cycle', true, NOTHING],
  ['a cycle without a prediction', false, startedOn('2024-03-01')],
])('with %s a new cycle is offered: %s', (_what, isPeriodDue, records) => {
  expect(cycleStanding({ ...records, today: '2024-03-09' }).isPeriodDue).toBe(isPeriodDue);
});

const unsaid = { bleedingIntensity: null, noBleedingConfirmed: false };
/**
 * On 9 March, the day used for the table below, this cycle is at day 2.
 */
const secondDay = { ...startedOn('2024-03-08'), calendarDay: { phase: CyclePhase.MENSTRUAL } };
// The corrected "no" shows that a logged intensity outweighs the flag for no bleeding. In the row
// with the next one due, daysToPeriod is 0, which rules the question out even though the phase is
// still menstrual.
it.each([
  ['on the second day', true, secondDay],
  ['with a log that leaves it open', true, { ...secondDay, log: unsaid }],
  [
    'with spotting',
    false,
    { ...secondDay, log: { ...unsaid, bleedingIntensity: BleedingIntensity.SPOTTING } },
  ],
  [
    'once she has said that it is over',
    false,
    { ...secondDay, log: { ...unsaid, noBleedingConfirmed: true } },
  ],
  [
    'after a "no" for yesterday that she has corrected',
    true,
    {
      ...secondDay,
      yesterdayLog: { bleedingIntensity: BleedingIntensity.MEDIUM, noBleedingConfirmed: true },
    },
  ],
  ['on the first day', false, { ...secondDay, cycle: { startDate: '2024-03-09' } }],
  [
    'when the next one is due',
    false,
    { ...secondDay, cycle: { startDate: '2024-02-10' }, prediction: { predictedStart: '2024-03-09' } },
  ],
  ['in another phase', false, { ...secondDay, calendarDay: { phase: CyclePhase.FOLLICULAR } }],
  ['while the phase is unknown', false, { ...secondDay, calendarDay: null }],
  ['without a cycle', false, { ...secondDay, cycle: null }],
])('%s she is asked whether her period goes on: %s', (_when, isPeriodUnconfirmed, records) => {
  expect(cycleStanding({ ...records, today: '2024-03-09' }).isPeriodUnconfirmed).toBe(isPeriodUnconfirmed);
});
