import type { CalendarDay, Cycle, CyclePrediction, DailyLog, DayRange } from '@ambrel/api-client';
import { BleedingIntensity, CyclePhase, CycleStatus, getCyclePhase, PregnancyRisk } from '@ambrel/domain';

import { addToDay, daysFrom, eachDay } from '../days';
import type { UsualLengths } from './usualLengths';
import { stableId } from '../stableId';

// Everything here follows from what she has written down, and from nothing else: a saved day moves the cycles, the
// prediction and the calendar together.

const USUAL_CYCLE = 28;
const USUAL_PERIOD = 5;
const LUTEAL_DAYS = 14;
const CYCLES_TO_LEARN_FROM = 6;
/** Outside of these a start was marked twice, or one was never logged. */
const SHORTEST_CYCLE = 11;
const LONGEST_CYCLE = 90;

/** What the cycles are worked out from. */
export interface CycleRecords {
  logs: DailyLog[];
  today: string;
  usual?: UsualLengths;
  /** False while her contraception suppresses it: there are no fertile days then. */
  ovulates?: boolean;
}

export interface CycleHistory {
  cycles: Cycle[];
  /** How long her cycles and periods usually are. */
  cycleLength: number;
  periodLength: number;
  /** From 0 to 1: grows with the number of finished cycles, and shrinks the more they differ. */
  confidence: number;
  ovulates: boolean;
}

const isBleeding = (log: DailyLog) =>
  log.bleedingIntensity !== null && log.bleedingIntensity !== BleedingIntensity.SPOTTING;

export function cycleHistory({ logs, today, usual, ovulates = true }: CycleRecords): CycleHistory {
  const starts = periodStarts(logs.filter(({ date }) => date <= today));
  const cycles = starts.map((startDate, index): Cycle => {
    const next = starts[index + 1];
    const length = next ? daysFrom(startDate, next) : null;
    return { id: stableId(startDate), startDate, length, status: statusOf(length) };
  });

  const completed = cycles
    .filter(({ status }) => status === CycleStatus.COMPLETED)
    .slice(-CYCLES_TO_LEARN_FROM);
  const lengths = completed.map(({ length }) => length!);
  return {
    cycles,
    cycleLength: average(lengths) ?? usual?.cycleLength ?? USUAL_CYCLE,
    periodLength:
      average(completed.map(({ startDate }) => periodLength(logs, startDate))) ??
      usual?.periodLength ??
      USUAL_PERIOD,
    confidence: confidenceIn(lengths),
    ovulates,
  };
}

/** The days that she marked. Before the first of them, the first bleeding that she logged opens her history. */
function periodStarts(logs: DailyLog[]): string[] {
  const marked = logs.filter((log) => log.isPeriodStart).map(({ date }) => date);
  const [firstMarked] = marked.sort();
  const [firstBleeding] = logs
    .filter((log) => isBleeding(log) && log.isPeriodStart !== false)
    .map(({ date }) => date)
    .sort();

  const isStartOfItsOwn =
    firstBleeding !== undefined &&
    (firstMarked === undefined || daysFrom(firstBleeding, firstMarked) >= SHORTEST_CYCLE);
  return isStartOfItsOwn ? [firstBleeding, ...marked] : marked;
}

function statusOf(length: number | null): CycleStatus {
  if (length === null) return CycleStatus.ACTIVE;
  return length < SHORTEST_CYCLE || length > LONGEST_CYCLE ? CycleStatus.SKIPPED : CycleStatus.COMPLETED;
}

function confidenceIn(lengths: number[]): number {
  const mean = average(lengths) ?? USUAL_CYCLE;
  const spread = average(lengths.map((length) => Math.abs(length - mean))) ?? 0;
  return Math.max(Math.round((0.4 + lengths.length * 0.1 - spread * 0.05) * 100) / 100, 0.1);
}

/** When the period after this cycle begins: known for a finished one, expected for the running one. */
export const nextStart = (cycle: Cycle, { cycleLength }: CycleHistory): string =>
  addToDay(cycle.startDate, cycle.length ?? cycleLength);

/** The next period, or with `periodsAhead` one of those after it. */
export function predict(history: CycleHistory, now: Date, periodsAhead = 0): CyclePrediction | null {
  const current = history.cycles.at(-1);
  if (!current) return null;

  const predictedStart = addToDay(nextStart(current, history), periodsAhead * history.cycleLength);
  const ovulationDate = addToDay(predictedStart, -LUTEAL_DAYS - 1);
  return {
    id: stableId(`next ${predictedStart}`),
    cycleId: current.id,
    predictedStart,
    predictedEnd: addToDay(predictedStart, history.periodLength - 1),
    fertileStart: history.ovulates ? addToDay(ovulationDate, -5) : null,
    fertileEnd: history.ovulates ? addToDay(ovulationDate, 1) : null,
    ovulationDate: history.ovulates ? ovulationDate : null,
    predictedLength: history.cycleLength,
    confidence: history.confidence,
    bayesianConfidence: null,
    signalSources: null,
    createdAt: now.toISOString(),
  };
}

export function calendar(records: CycleRecords, { startDate, endDate }: DayRange): CalendarDay[] {
  const history = cycleHistory(records);
  const logOf = new Map(records.logs.map((log) => [log.date, log]));
  return eachDay(startDate, endDate).map((date) =>
    calendarDay(history, date, records.today, logOf.get(date)),
  );
}

function calendarDay(history: CycleHistory, date: string, today: string, log?: DailyLog): CalendarDay {
  const cycle = history.cycles.findLast(({ startDate }) => startDate <= date);
  const logged = { hasLog: log !== undefined, log: log ? summary(log) : null };
  if (!cycle) return { ...unknownDay(date), ...logged };

  const length = cycle.length ?? history.cycleLength;
  const dayOfCycle = dayInCycle(cycle, date, today, length);
  const isConfirmedBleeding = log !== undefined && isBleeding(log);
  const periodLength = log?.noBleedingConfirmed ? 0 : history.periodLength;
  const phase = isConfirmedBleeding
    ? CyclePhase.MENSTRUAL
    : getCyclePhase({ dayOfCycle, cycleLength: length, periodLength });
  const toOvulation = length - LUTEAL_DAYS - dayOfCycle;
  const isFertile =
    history.ovulates && toOvulation <= 5 && toOvulation >= -1 && phase !== CyclePhase.MENSTRUAL;

  return {
    date,
    dayOfCycle,
    phase,
    isFertile,
    isOvulation: history.ovulates && toOvulation === 0,
    isPeriodStart: dayOfCycle === 1,
    pregnancyRisk: riskOf(isFertile, toOvulation),
    confidence: isConfirmedBleeding ? 1 : history.confidence,
    ...logged,
    cycleId: date <= today || date < nextStart(cycle, history) ? cycle.id : null,
  };
}

/** Days to come begin new cycles by the prediction. A late period keeps the count running until today. */
function dayInCycle(cycle: Cycle, date: string, today: string, length: number): number {
  const day = daysFrom(cycle.startDate, date);
  if (day < length || date <= today) return day + 1;

  const expected = [addToDay(cycle.startDate, length), addToDay(today, 1)].sort().at(-1)!;
  return (daysFrom(expected, date) % length) + 1;
}

function riskOf(isFertile: boolean, toOvulation: number): PregnancyRisk {
  if (isFertile) return toOvulation <= 2 ? PregnancyRisk.HIGH : PregnancyRisk.MEDIUM;
  return toOvulation <= 8 && toOvulation >= -3 ? PregnancyRisk.LOW : PregnancyRisk.NONE;
}

function summary(log: DailyLog): NonNullable<CalendarDay['log']> {
  return {
    bleedingIntensity: log.bleedingIntensity,
    temperature: log.temperature,
    wristTempDeviation: null,
    hasMoods: log.moods.length > 0,
    hasSymptoms: log.symptoms.length > 0,
    hasSexualActivity: log.sexualActivities.length > 0,
    hasTestPhotos: log.testPhotos.length > 0,
    hasContraceptionIntake: log.contraceptionIntake !== null,
    noBleedingConfirmed: log.noBleedingConfirmed,
  };
}

const unknownDay = (date: string) => ({
  date,
  dayOfCycle: null,
  phase: null,
  isFertile: false,
  isOvulation: false,
  isPeriodStart: false,
  pregnancyRisk: null,
  confidence: 0,
  cycleId: null,
});

function periodLength(logs: DailyLog[], start: string): number {
  const bleedingDays = new Set(logs.filter(isBleeding).map(({ date }) => date));
  let length = 1;
  while (bleedingDays.has(addToDay(start, length))) length += 1;
  return length;
}

function average(values: number[]): number | null {
  return values.length === 0 ? null : Math.round(values.reduce((sum, value) => sum + value) / values.length);
}
