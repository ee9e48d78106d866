/*
 * Checks which question, if any, a saved bleeding raises, by calling bleedingQuestion directly
 * with a small diary made by hand. The table runs the ordinary cases through ask, which builds the
 * changed day, its logs and the history from them. The last test builds its input itself, because
 * ask doesn't set the two flags for an interrupted cycle.
 */
import type { BleedingClassificationPrompt, DailyLog } from '@ambrel/api-client';
import { BleedingIntensity } from '@ambrel/domain';

import { cycleHistory } from '../cycles/cycleRules';
import { bleedingQuestion } from './bleedingQuestion';
import { emptyLog } from './dailyLogs';

const { MEDIUM } = BleedingIntensity;
const bleeding = { bleedingIntensity: MEDIUM };

/** Her cycles started on 1 March and 29 March, so the next period is expected on 26 April. */
const starts: DailyLog[] = ['2026-03-01', '2026-03-29'].map((date) => ({
  ...emptyLog(date),
  ...bleeding,
  isPeriodStart: true,
}));

/**
 * The changed day takes the place of a start on the same date, so no date is in the diary twice.
 * The change lies over the stored values, as it does when a day is saved.
 */
const ask = (date: string, change: Partial<DailyLog>, stored: Partial<DailyLog> = {}) => {
  const log = { ...emptyLog(date), ...stored, ...change };
  const logs = [...starts.filter((start) => start.date !== date), log];
  return bleedingQuestion({ change, log, logs, history: cycleHistory({ logs, today: '2026-04-30' }) });
};

const prompt = (kind: BleedingClassificationPrompt['kind']) => ({ bleedingClassificationPrompt: { kind } });
const midCycle = prompt('MID_CYCLE');
const nearPeriod = prompt('NEAR_PERIOD');

// On 5 April seven days have passed since 29 March, which makes it day 8. On 20 April six days are
// left until the 26th, one too many for NEAR_PERIOD; on 28 April the count is -2, which still is
// within the limit. For 24 March the cycle of 1 March counts, and it ends with the real start on
// 29 March, five days later.
test.each<[string, string, object, ReturnType<typeof ask>]>([
  ['2026-04-04', 'day 7 still belongs to the period', bleeding, {}],
  ['2026-04-05', 'day 8 is in doubt', bleeding, midCycle],
  ['2026-04-20', 'six days before the next period', bleeding, midCycle],
  ['2026-04-21', 'five days before it', bleeding, nearPeriod],
  ['2026-04-28', 'a late period', bleeding, nearPeriod],
  ['2026-03-24', 'in a finished cycle its real end counts', bleeding, nearPeriod],
  ['2026-04-21', 'she has said that it is none', { ...bleeding, isPeriodStart: false }, {}],
  [
    '2026-04-08',
    'a start ten days after another',
    { ...bleeding, isPeriodStart: true },
    { periodStartConflict: { conflictDate: '2026-03-29' } },
  ],
  [
    '2026-03-19',
    'a start ten days before another',
    { isPeriodStart: true },
    { periodStartConflict: { conflictDate: '2026-03-29' } },
  ],
  ['2026-04-09', 'eleven days are enough', { ...bleeding, isPeriodStart: true }, {}],
  ['2026-02-20', 'nothing is known of the time before', bleeding, {}],
  ['2026-04-15', 'a save without bleeding', { notes: 'tired' }, {}],
])('asks the right question about a bleeding on %s: %s', (date, _reason, change, question) => {
  expect(ask(date, change)).toEqual(question);
});

it('does not ask again about a day that was answered before', () => {
  // The change itself has no isPeriodStart here. The answer must come from the stored day.
  expect(ask('2026-04-21', bleeding, { isPeriodStart: false })).toEqual({});
});

test.each([
  ['a pregnant woman nothing', false, {}],
  ['whether her first period after a pregnancy has come', true, nearPeriod],
])('asks %s', (_what, mayBeFirst, question) => {
  // In a running cycle this day would raise NEAR_PERIOD, so the empty answer of the first case
  // comes from the interruption.
  const log = { ...emptyLog('2026-04-21'), ...bleeding };
  const history = cycleHistory({ logs: starts, today: log.date });
  const saved = { change: bleeding, log, logs: starts, history, isCycleInterrupted: true, mayBeFirst };
  expect(bleedingQuestion(saved)).toEqual(question);
});
