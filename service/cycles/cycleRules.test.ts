import type { DailyLog } from '@ambrel/api-client';
import { addToDay, BleedingIntensity, CyclePhase, CycleStatus } from '@ambrel/domain';

import { emptyLog } from '../daily-logs/dailyLogs';
import { calendar, cycleHistory, predict } from './cycleRules';

const aBleeding = (date: string, isPeriodStart: boolean | null = null): DailyLog => ({
  ...emptyLog(date),
  bleedingIntensity: BleedingIntensity.MEDIUM,
  isPeriodStart,
});

/** The first days of her periods, one after each of these cycles. The last one started on 1 June. */
function periodsAfter(...lengths: number[]): DailyLog[] {
  let start = '2026-06-01';
  const starts = [start];
  for (const length of lengths.reverse()) starts.unshift((start = addToDay(start, -length)));
  return starts.map((date) => aBleeding(date, true));
}

const today = '2026-06-10';

test.each<[string, number[], number, boolean]>([
  ['no finished cycle', [], 28, false],
  ['even cycles', [27, 28, 29, 28], 28, true],
  ['uneven cycles', [24, 41, 29, 52], 37, false],
  ['a start that was marked twice', [30, 30, 3], 30, true],
  ['half a year without a diary', [30, 30, 180], 30, true],
])('predicts her next cycle after %s', (_reason, lengths, cycleLength, isSure) => {
  const history = cycleHistory({ logs: periodsAfter(...lengths), today });
  expect(history.cycleLength).toBe(cycleLength);
  expect(history.confidence >= 0.5).toBe(isSure);
  expect(predict(history, new Date())?.predictedStart).toBe(addToDay('2026-06-01', cycleLength));
});

it('lets the first bleeding open her history, even when only a later start was marked', () => {
  const logs = [aBleeding('2026-05-02'), aBleeding('2026-05-03'), aBleeding('2026-06-01', true)];
  expect(cycleHistory({ logs, today }).cycles).toMatchObject([
    { startDate: '2026-05-02', length: 30, status: CycleStatus.COMPLETED },
    { startDate: '2026-06-01', length: null, status: CycleStatus.ACTIVE },
  ]);
});

it('names the same ovulation day in the prediction and in the calendar', () => {
  const logs = periodsAfter(28, 28);
  const days = calendar({ logs, today }, { startDate: '2026-06-01', endDate: '2026-06-28' });
  const { ovulationDate, fertileStart, fertileEnd } = predict(cycleHistory({ logs, today }), new Date())!;
  expect(days.filter(({ isOvulation }) => isOvulation).map(({ date }) => date)).toEqual([ovulationDate]);
  const fertile = days.filter(({ isFertile }) => isFertile);
  expect([fertile[0]?.date, fertile.at(-1)?.date]).toEqual([fertileStart, fertileEnd]);
});

it('counts on while a period is late, and expects it from tomorrow', () => {
  const late = { logs: periodsAfter(28, 28), today: '2026-07-02' };
  const days = calendar(late, { startDate: '2026-07-02', endDate: '2026-07-03' });
  expect(days).toMatchObject([
    { dayOfCycle: 32, phase: CyclePhase.LUTEAL },
    { dayOfCycle: 1, phase: CyclePhase.MENSTRUAL },
  ]);
});
