import type { DailyLog } from '@ambrel/api-client';
import {
  addToDay,
  BleedingIntensity,
  CervicalMucus,
  CyclePhase,
  CycleStatus,
  PregnancyRisk,
  TestPhotoType,
} from '@ambrel/domain';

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

test.each<[string, number[], number, boolean, number[]]>([
  ['no finished cycle', [], 28, false, []],
  ['even cycles', [27, 28, 29, 28], 28, true, []],
  ['uneven cycles', [24, 41, 33, 52], 37, false, []],
  ['cycles that have become longer', [28, 28, 28, 55, 58, 56, 59, 57], 57, true, []],
  ['a period that she forgot', [28, 29, 56, 28], 28, false, [56]],
  ['a period that she forgot at once', [28, 56], 28, false, [56]],
  ['a period that she forgot last year', [28, 56, 28, 28, 28, 28, 28, 28, 28], 28, true, [56]],
  ['a bleeding between periods that she took for one', [28, 28, 14, 14, 28], 28, true, []],
  ['a start that was marked twice', [30, 30, 3], 30, true, [3]],
  ['half a year without a diary', [30, 30, 180], 30, true, [180]],
])('predicts her next cycle after %s', (_reason, lengths, cycleLength, isSure, skipped) => {
  const history = cycleHistory({ logs: periodsAfter(...lengths), today });
  expect(history.cycleLength).toBe(cycleLength);
  expect(history.confidence >= 0.5).toBe(isSure);
  expect(predict(history, new Date())?.predictedStart).toBe(addToDay('2026-06-01', cycleLength));
  expect(
    history.cycles.flatMap(({ status, length }) => (status === CycleStatus.SKIPPED ? length : [])),
  ).toEqual(skipped);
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
  const late = { logs: periodsAfter(28, 28), today: '2026-07-05' };
  const days = calendar(late, { startDate: '2026-07-05', endDate: '2026-07-06' });
  expect(days).toMatchObject([
    { dayOfCycle: 35, phase: null, pregnancyRisk: null },
    { dayOfCycle: 1, phase: CyclePhase.MENSTRUAL },
  ]);
});

it('claims no ovulation where she may have forgotten a period', () => {
  const [start, end] = [addToDay('2026-06-01', -56), '2026-05-31'];
  const days = calendar({ logs: periodsAfter(28, 28, 56), today }, { startDate: start, endDate: end });
  expect(days.flatMap(({ isOvulation, dayOfCycle }) => (isOvulation ? dayOfCycle : []))).toEqual([14]);
  expect(days[40]).toMatchObject({ dayOfCycle: 41, phase: null, pregnancyRisk: null });
});

const bled = { bleedingIntensity: BleedingIntensity.HEAVY };
const dry = { noBleedingConfirmed: true };

test.each<[string, Record<number, Partial<DailyLog>>, number, CyclePhase | null]>([
  ['bleeding two days before ovulation is no period', { 12: bled }, 12, CyclePhase.OVULATION],
  ['a period may be longer than usual', { 5: bled, 6: bled, 7: bled }, 7, CyclePhase.MENSTRUAL],
  ['and pause for a day', { 5: bled, 7: bled }, 7, CyclePhase.MENSTRUAL],
  ['it is over once she says so', { 3: dry }, 4, CyclePhase.FOLLICULAR],
  ['unless she bleeds again the day after', { 3: dry, 4: bled }, 4, CyclePhase.MENSTRUAL],
  ['a bleeding after the due date may be the next one', { 29: bled }, 29, CyclePhase.MENSTRUAL],
  ['or none, as she says', { 29: { ...bled, isPeriodStart: false } }, 29, null],
])('%s', (_rule, written, dayOfCycle, phase) => {
  const days = Object.entries(written).map(([day, entries]) => ({
    ...emptyLog(addToDay('2026-06-01', Number(day) - 1)),
    ...entries,
  }));
  const date = addToDay('2026-06-01', dayOfCycle - 1);
  const [day] = calendar(
    { logs: [...periodsAfter(28, 28), ...days], today: '2026-07-02' },
    { startDate: date, endDate: date },
  );
  expect(day).toMatchObject({ dayOfCycle, phase });
});

const { NONE, LOW, HIGH } = PregnancyRisk;
const aTest = (testType: TestPhotoType, lineIntensity: number) => ({
  testPhotos: [{ id: '1', testType, lineIntensity, imageUrl: '', notes: null }],
});

test.each<[string, number, Partial<DailyLog>, PregnancyRisk | null]>([
  ['a day after even cycles', 22, {}, NONE],
  ['fertile days, though she bleeds', 12, bled, HIGH],
  ['fertile mucus', 22, { cervicalMucus: CervicalMucus.EGG_WHITE }, LOW],
  ['a positive ovulation test', 22, aTest(TestPhotoType.OVULATION, 8), LOW],
  ['a negative one', 22, aTest(TestPhotoType.OVULATION, 2), NONE],
])('reckons the risk of %s', (_what, dayOfCycle, entries, risk) => {
  const date = addToDay('2026-06-01', dayOfCycle - 1);
  const logs = [...periodsAfter(28, 27, 28), { ...emptyLog(date), ...entries }];
  const [day] = calendar({ logs, today: date }, { startDate: date, endDate: date });
  expect(day!.pregnancyRisk).toBe(risk);
});

test.each([
  ['on the pill', { ovulatesOn: (day: string) => day >= '2026-05-20' }],
  ['before a pregnancy', { pregnancyEnds: ['2026-05-20'] }],
])('learns of no safe days from cycles %s', (_when, records) => {
  const range = { startDate: '2026-06-25', endDate: '2026-06-25' };
  const [day] = calendar({ logs: periodsAfter(28, 28, 28), today: '2026-06-25', ...records }, range);
  expect(day!.pregnancyRisk).toBe(LOW);
});

it('promises nothing about cycles to come', () => {
  const range = { startDate: '2026-07-01', endDate: '2026-07-25' };
  const days = calendar({ logs: periodsAfter(28, 27, 28), today }, range);
  expect(days.filter(({ pregnancyRisk }) => pregnancyRisk === NONE)).toEqual([]);
});
