import type { CalendarDay, Cycle, CyclePrediction, DailyLog, DayRange } from '@ambrel/api-client';
import {
  addToDay,
  BleedingIntensity,
  CyclePhase,
  CycleStatus,
  daysFrom,
  eachDay,
  getCyclePhase,
  PregnancyRisk,
  saidNoBleeding,
} from '@ambrel/domain';

import { emptyLog } from '../daily-logs/dailyLogs';
import type { DayMeasures } from '../health-sync/healthSamples';
import type { UsualLengths } from './usualLengths';
import { stableId } from '../stableId';

// Everything here follows from what she has written down, and from nothing else: a saved day moves the cycles, the
// prediction and the calendar together.

const USUAL_CYCLE = 28;
const USUAL_PERIOD = 5;
const LUTEAL_DAYS = 14;
const CYCLES_TO_LEARN_FROM = 6;
/** Outside of these a start was marked twice, or one was never logged. */
const MIN_CYCLE_DAYS = 11;
const MAX_CYCLE_DAYS = 90;
/** The app shows a phase with less than 0.5 as a guess. */
const UNSURE = 0.4;

/** What the cycles are worked out from. */
export interface CycleRecords {
  logs: DailyLog[];
  today: string;
  usual?: UsualLengths;
  /** Not while her contraception suppresses it: there are no fertile days then. */
  ovulatesOn?: (day: string) => boolean;
  /** The last days of earlier pregnancies. */
  pregnancyEnds?: string[];
  measures?: Map<string, DayMeasures>;
}

export interface CycleHistory {
  cycles: Cycle[];
  /** How long her cycles and periods usually are. */
  cycleLength: number;
  periodLength: number;
  /** From 0 to 1: grows with the number of finished cycles, and shrinks the more they differ. */
  confidence: number;
  /** Today, and so in the days to come. */
  ovulates: boolean;
}

const always = () => true;

const isBleeding = (log: DailyLog) =>
  log.bleedingIntensity !== null && log.bleedingIntensity !== BleedingIntensity.SPOTTING;

type Diary = ReadonlyMap<string, DailyLog>;

const diaryOf = (logs: DailyLog[]): Diary => new Map(logs.map((log) => [log.date, log]));

export function cycleHistory(records: CycleRecords): CycleHistory {
  const { logs, today, usual, ovulatesOn = always, pregnancyEnds = [] } = records;
  const starts = periodStarts(logs.filter(({ date }) => date <= today));
  const cycles = starts.map((startDate, index): Cycle => {
    const next = starts[index + 1];
    const length = next ? daysFrom(startDate, next) : null;
    const isPaused = pregnancyEnds.some((day) => startDate <= day && next !== undefined && day < next);
    const status = isPaused ? CycleStatus.PAUSED : statusOf(length);
    return { id: stableId(startDate), startDate, length, status };
  });

  const completed = cycles
    .filter(({ status }) => status === CycleStatus.COMPLETED)
    .slice(-CYCLES_TO_LEARN_FROM);
  const lengths = completed.map(({ length }) => length!);
  const diary = diaryOf(logs);
  const periods = completed.map(({ startDate }) => daysOfPeriod(diary, startDate)).filter((days) => days > 1); // of the others she marked the start, and no more
  return {
    cycles,
    cycleLength: average(lengths) ?? usual?.cycleLength ?? USUAL_CYCLE,
    periodLength: average(periods) ?? usual?.periodLength ?? USUAL_PERIOD,
    confidence: confidenceIn(lengths),
    ovulates: ovulatesOn(today),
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
    (firstMarked === undefined || daysFrom(firstBleeding, firstMarked) >= MIN_CYCLE_DAYS);
  return isStartOfItsOwn ? [firstBleeding, ...marked] : marked;
}

function statusOf(length: number | null): CycleStatus {
  if (length === null) return CycleStatus.ACTIVE;
  return length < MIN_CYCLE_DAYS || length > MAX_CYCLE_DAYS ? CycleStatus.SKIPPED : CycleStatus.COMPLETED;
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
  const diary = diaryOf(records.logs);
  return eachDay(startDate, endDate).map((date) => calendarDay(records, history, diary, date));
}

function calendarDay(
  { today, ovulatesOn = always, measures }: CycleRecords,
  history: CycleHistory,
  diary: Diary,
  date: string,
): CalendarDay {
  const log = diary.get(date);
  const cycle = history.cycles.findLast(({ startDate }) => startDate <= date);
  const wristTempDeviation = measures?.get(date)?.wristTempDeviation ?? null;
  const isKnown = log !== undefined || wristTempDeviation !== null;
  const logged = {
    hasLog: log !== undefined,
    log: isKnown ? { ...summary(log ?? emptyLog(date)), wristTempDeviation } : null,
  };
  if (!cycle) return { ...unknownDay(date), ...logged };

  const length = cycle.length ?? history.cycleLength;
  const dayOfCycle = dayInCycle(cycle, date, today, length);
  const isOfThisCycle = date <= today || date < nextStart(cycle, history);
  const periodDays = isOfThisCycle
    ? daysOfPeriod(diary, cycle.startDate, history.periodLength)
    : history.periodLength;
  const toOvulation = length - LUTEAL_DAYS - dayOfCycle;
  const ovulates = ovulatesOn(date);
  const isFertile = ovulates && toOvulation <= 5 && toOvulation >= -1;

  return {
    date,
    dayOfCycle,
    ...phaseOf({ log, dayOfCycle, length, periodDays, isToday: date === today }, history),
    isFertile,
    isOvulation: ovulates && toOvulation === 0,
    isPeriodStart: dayOfCycle === 1,
    pregnancyRisk: riskOf(isFertile, toOvulation),
    ...logged,
    cycleId: isOfThisCycle ? cycle.id : null,
  };
}

interface DayInCycle {
  log?: DailyLog;
  isToday: boolean;
  dayOfCycle: number;
  length: number;
  /** How many days of bleeding the cycle begins with. */
  periodDays: number;
}

function phaseOf(
  { log, isToday, dayOfCycle, length, periodDays }: DayInCycle,
  { confidence, periodLength }: CycleHistory,
): Pick<CalendarDay, 'phase' | 'confidence'> {
  if (log && saidNoBleeding(log))
    return { phase: getCyclePhase({ dayOfCycle, cycleLength: length, periodLength: 0 }), confidence };

  const hasBled = log !== undefined && isBleeding(log);
  // a period that is due may have begun, today or on a day on which she bled: she is asked about it
  const daysLate = dayOfCycle - length - 1;
  const mayHaveBegun = hasBled ? log.isPeriodStart !== false : isToday && daysLate < periodLength;
  if (daysLate >= 0 && mayHaveBegun)
    return { phase: CyclePhase.MENSTRUAL, confidence: Math.min(confidence, UNSURE) };

  const phase = getCyclePhase({ dayOfCycle, cycleLength: length, periodLength: periodDays });
  return { phase, confidence: hasBled && phase === CyclePhase.MENSTRUAL ? 1 : confidence };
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

function summary(log: DailyLog): Omit<NonNullable<CalendarDay['log']>, 'wristTempDeviation'> {
  return {
    bleedingIntensity: log.bleedingIntensity,
    temperature: log.temperature,
    hasMoods: log.moods.length > 0,
    hasSymptoms: log.symptoms.length > 0,
    hasSexualActivity: log.sexualActivities.length > 0,
    hasTestPhotos: log.testPhotos.length > 0,
    hasContraceptionIntake: log.contraceptionIntake !== null,
    noBleedingConfirmed: saidNoBleeding(log),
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

/**
 * How long a period lasts. Bleeding belongs to it as long as no two days in a row are without. Of the `expected` days she
 * needn't write down any, until she says that one was dry.
 */
function daysOfPeriod(diary: Diary, start: string, expected = 0): number {
  let lastDay = 1;
  for (let day = 2; day <= lastDay + 2; day += 1) {
    const log = diary.get(addToDay(start, day - 1));
    if (log && saidNoBleeding(log)) expected = 0;
    if (day <= expected || (log && isBleeding(log))) lastDay = day;
  }
  return lastDay;
}

function average(values: number[]): number | null {
  return values.length === 0 ? null : Math.round(values.reduce((sum, value) => sum + value) / values.length);
}
