import type { CalendarDay, Cycle, CyclePrediction, DailyLog, DayRange } from '@ambrel/api-client';
import {
  addToDay,
  BleedingIntensity,
  CervicalMucus,
  CyclePhase,
  CycleStatus,
  daysFrom,
  eachDay,
  median,
  saidNoBleeding,
  standingOfDay,
  TestPhotoType,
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
/** So many times as long as those around it, a cycle is likely to hold a period that she forgot to write down. */
const TWICE_AS_LONG = 1.8;
/** Where most cycles are shorter, they are halves: she took bleedings between her periods for periods. */
const SHORTEST_USUAL_CYCLE = 21;
/** The app shows a phase with less than 0.5 as a guess. */
const UNSURE = 0.4;

const FERTILE_MUCUS = [CervicalMucus.WATERY, CervicalMucus.EGG_WHITE];
/** An ovulation test always shows a line, and is positive with a dark one. For a pregnancy a faint one is enough. */
const POSITIVE_LINES = { [TestPhotoType.OVULATION]: 5, [TestPhotoType.PREGNANCY]: 2 };
const DAYS_BEFORE_SIGN = 5;
const DAYS_AFTER_SIGN = 3;

/** What the cycles are worked out from. */
export interface CycleRecords {
  logs: DailyLog[];
  today: string;
  usual?: UsualLengths;
  /** Not while her contraception suppresses it: there are no fertile days then. */
  ovulatesOn?: (day: string) => boolean;
  /** Her periods may stay away by themselves: a long cycle is no gap in her diary then. */
  hasLongCycles?: boolean;
  /** The last days of earlier pregnancies. */
  pregnancyEnds?: string[];
  /** The days on which a pregnancy test was positive. */
  positiveTests?: string[];
  measures?: Map<string, DayMeasures>;
}

export interface CycleHistory {
  cycles: Cycle[];
  /** How long her cycles and periods usually are. */
  cycleLength: number;
  periodLength: number;
  /** Of the finished cycles that tell when she ovulates: none with contraception against it, none before a pregnancy. */
  ovulatoryLengths: number[];
  /** From 0 to 1: grows with the number of finished cycles, and shrinks the more they differ. */
  confidence: number;
  /** Today, and so in the days to come. */
  ovulates: boolean;
  /** Her next period was due today or earlier. */
  isLate: boolean;
}

const always = () => true;

const isBleeding = (log: DailyLog) =>
  log.bleedingIntensity !== null && log.bleedingIntensity !== BleedingIntensity.SPOTTING;

type Diary = ReadonlyMap<string, DailyLog>;

const diaryOf = (logs: DailyLog[]): Diary => new Map(logs.map((log) => [log.date, log]));

export function cycleHistory(records: CycleRecords): CycleHistory {
  const { logs, today, usual, ovulatesOn = always, hasLongCycles, pregnancyEnds = [] } = records;
  const starts = periodStarts(logs.filter(({ date }) => date <= today));
  const written = starts.map((startDate, index): Cycle => {
    const next = starts[index + 1];
    const length = next ? daysFrom(startDate, next) : null;
    const isPaused = pregnancyEnds.some((day) => startDate <= day && next !== undefined && day < next);
    const status = isPaused ? CycleStatus.PAUSED : statusOf(length);
    return { id: stableId(startDate), startDate, length, status };
  });

  const said = usual?.cycleLength ?? USUAL_CYCLE;
  const cycles = hasLongCycles ? written : withoutGaps(written, said);
  const cycleLength = median(lengthsOf(latest(cycles))) ?? said; // so that a single odd cycle doesn't move it

  // One that was skipped for its length may be that long after all: it still makes her next one less sure, and no day safe.
  const finished = latest(written);
  const diary = diaryOf(logs);
  // of a period with a single day she has only marked the start
  const periods = finished.map(({ startDate }) => daysOfPeriod(diary, startDate)).filter((days) => days > 1);
  const current = starts.at(-1);
  return {
    cycles,
    cycleLength,
    periodLength: median(periods) ?? usual?.periodLength ?? USUAL_PERIOD,
    ovulatoryLengths: finished.flatMap(({ startDate, length }) => {
      const isNatural = [startDate, addToDay(startDate, length! - 1)].every(ovulatesOn);
      return isNatural && pregnancyEnds.every((day) => day < startDate) ? length! : [];
    }),
    confidence: confidenceIn(lengthsOf(finished), cycleLength),
    ovulates: ovulatesOn(today),
    isLate: current !== undefined && daysFrom(current, today) >= cycleLength,
  };
}

const completed = (cycles: Cycle[]) => cycles.filter(({ status }) => status === CycleStatus.COMPLETED);
const latest = (cycles: Cycle[]) => completed(cycles).slice(-CYCLES_TO_LEARN_FROM);
const lengthsOf = (cycles: Cycle[]) => cycles.map(({ length }) => length!);

/** Skips each cycle that is far longer than those before it and the three after it: it is likely to hold a period she forgot. */
function withoutGaps(cycles: Cycle[], said: number): Cycle[] {
  const finished = completed(cycles);
  return cycles.map((cycle) => {
    const place = finished.indexOf(cycle);
    if (place === -1) return cycle;
    const others = latest(finished.slice(0, place + 4)).filter((other) => other !== cycle);
    const usual = Math.max(median(lengthsOf(others)) ?? said, SHORTEST_USUAL_CYCLE);
    const isTwiceAsLong = cycle.length! >= usual * TWICE_AS_LONG;
    return isTwiceAsLong ? { ...cycle, status: CycleStatus.SKIPPED } : cycle;
  });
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

function confidenceIn(lengths: number[], usual: number): number {
  const spread = average(lengths.map((length) => Math.abs(length - usual)));
  return Math.max(Math.round((0.4 + lengths.length * 0.1 - spread * 0.05) * 100) / 100, 0.1);
}

/** When the period after this cycle begins: known for a finished one, expected for the running one. */
export const nextStart = (cycle: Cycle, { cycleLength }: CycleHistory): string =>
  addToDay(cycle.startDate, cycle.length ?? cycleLength);

/** Her next period, by what is usual for her or on the day that is given. */
export function predict(history: CycleHistory, now: Date, start?: string): CyclePrediction | null {
  const current = history.cycles.at(-1);
  if (!current) return null;

  const predictedStart = start ?? nextStart(current, history);
  const ovulationDate = addToDay(predictedStart, -LUTEAL_DAYS - 1);
  const isFertilityKnown = history.ovulates && !history.isLate; // a late period tells that she ovulated late, or not at all
  return {
    id: stableId(`next ${predictedStart}`),
    cycleId: current.id,
    predictedStart,
    predictedEnd: addToDay(predictedStart, history.periodLength - 1),
    fertileStart: isFertilityKnown ? addToDay(ovulationDate, -5) : null,
    fertileEnd: isFertilityKnown ? addToDay(ovulationDate, 1) : null,
    ovulationDate: isFertilityKnown ? ovulationDate : null,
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
  { today, ovulatesOn = always, positiveTests = [], measures }: CycleRecords,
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

  // of one that was skipped nobody knows when she ovulated: the days beyond count as late, like those of the running one
  const length = cycle.status === CycleStatus.COMPLETED ? cycle.length! : history.cycleLength;
  const dayOfCycle = dayInCycle(cycle, date, today, length);
  const isOfThisCycle = date <= today || date < nextStart(cycle, history);
  const isDry = log !== undefined && saidNoBleeding(log);
  const hasBled = log !== undefined && isBleeding(log);
  const daysLate = dayOfCycle - length - 1;
  const isPregnancyLikely = positiveTests.some((day) => day >= cycle.startDate && day <= date);

  const standing = standingOfDay({
    dayOfCycle,
    cycleLength: length,
    periodLength: isDry
      ? 0
      : isOfThisCycle
        ? daysOfPeriod(diary, cycle.startDate, history.periodLength)
        : history.periodLength,
    ovulates: ovulatesOn(date),
    isOverdue: daysLate >= 0 || isPregnancyLikely,
    knownLengths: isOfThisCycle ? history.ovulatoryLengths : [], // when the next one begins is itself a guess
    hasFertileSign: hasFertileSign(diary, date),
  });
  // a period that is due may have begun, today or on a day on which she bled: she is asked about it
  const isExpected = date === today && !isDry && daysLate < history.periodLength;
  const mayHaveBegun =
    daysLate >= 0 && !isPregnancyLikely && (hasBled ? log.isPeriodStart !== false : isExpected);
  const isSeen = hasBled && standing.phase === CyclePhase.MENSTRUAL;

  return {
    date,
    dayOfCycle,
    ...standing,
    ...(mayHaveBegun && { phase: CyclePhase.MENSTRUAL }),
    confidence: isSeen ? 1 : Math.min(history.confidence, daysLate >= 0 ? UNSURE : 1),
    isPeriodStart: dayOfCycle === 1,
    ...logged,
    cycleId: isOfThisCycle ? cycle.id : null,
  };
}

/** Around the day on which her body announces an ovulation: what came before may wait for it, and the egg lives on. */
const hasFertileSign = (diary: Diary, date: string): boolean =>
  eachDay(addToDay(date, -DAYS_AFTER_SIGN), addToDay(date, DAYS_BEFORE_SIGN)).some((day) => {
    const log = diary.get(day);
    const isMucusFertile = log?.cervicalMucus && FERTILE_MUCUS.includes(log.cervicalMucus);
    return isMucusFertile || (log && isTestPositive(log, TestPhotoType.OVULATION));
  });

/** By how dark its line is, of 10. One without a word about it may well be positive. */
export const isTestPositive = ({ testPhotos }: DailyLog, type: TestPhotoType): boolean =>
  testPhotos.some(
    ({ testType, lineIntensity }) => testType === type && (lineIntensity ?? 10) >= POSITIVE_LINES[type],
  );

/** Days to come begin new cycles by the prediction. A late period keeps the count running until today. */
function dayInCycle(cycle: Cycle, date: string, today: string, length: number): number {
  const day = daysFrom(cycle.startDate, date);
  if (day < length || date <= today) return day + 1;

  const expected = [addToDay(cycle.startDate, length), addToDay(today, 1)].sort().at(-1)!;
  return (daysFrom(expected, date) % length) + 1;
}

function summary(log: DailyLog): Omit<NonNullable<CalendarDay['log']>, 'wristTempDeviation'> {
  return {
    bleedingIntensity: log.bleedingIntensity,
    temperature: log.temperature,
    hasMoods: log.moods.length > 0,
    hasSymptoms: log.symptoms.length > 0,
    hasSexualActivity: log.sexualActivities.length > 0,
    hasTestPhotos: log.testPhotos.length > 0,
    hasContraceptionIntake: log.contraceptionIntake?.taken === true,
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

const average = (values: number[]): number =>
  values.length === 0 ? 0 : Math.round(values.reduce((sum, value) => sum + value) / values.length);
