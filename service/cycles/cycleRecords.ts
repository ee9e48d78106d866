import type { CalendarDay, Cycle, CyclePrediction, DayRange } from '@ambrel/api-client';
import {
  addToDay,
  CyclePhase,
  lastCycles,
  MedicalCondition,
  shouldHideFertileWindow,
  TestPhotoType,
  UserGoal,
} from '@ambrel/domain';

import { findAccount } from '../accounts/accounts';
import { contraceptionMethods, methodOnDay } from '../contraception/methods';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { measuresByDay } from '../health-sync/healthSamples';
import { today, type Call } from '../http';
import { medicalProfiles } from '../onboarding/medicalProfile';
import {
  endedPregnancies,
  firstPeriodFrom,
  isCyclePredictable,
  pregnancies,
  withPregnancies,
} from '../pregnancy/pregnancies';
import type { Service } from '../types';
import {
  calendar,
  cycleHistory,
  isTestPositive,
  predict,
  type CycleHistory,
  type CycleRecords,
} from './cycleRules';
import { usualLengths } from './usualLengths';

/** Whose cycles, seen from which day. */
export interface CyclesOf {
  service: Service;
  owner: string;
  today: string;
  /** A partner looks at them. Her tests are her own, and so is what follows from a positive one. */
  isShared?: boolean;
}

export const callersCycles = (call: Call): CyclesOf => ({
  service: call.var.service,
  owner: call.var.account.id,
  today: today(call),
});

export const historyOf = (cycles: CyclesOf): CycleHistory => cycleHistory(recordsOf(cycles));

/**
 * The running cycle as she sees it. It has no length of its own yet, but the average of those that her charts show. After
 * a pregnancy its days are counted from the end of that, until a period begins.
 */
export function currentCycle(cycles: CyclesOf): Cycle | null {
  const { cycles: all, cycleLength } = historyOf(cycles);
  const current = all.at(-1);
  if (!current) return null;
  const ends = pregnanciesOf(cycles).map(({ endedOn }) => endedOn ?? '');
  return {
    ...current,
    startDate: [current.startDate, ...ends].sort().at(-1)!,
    length: lastCycles(all)?.average ?? cycleLength,
  };
}

export function calendarOf(cycles: CyclesOf, range: DayRange): CalendarDay[] {
  const measures = measuresByDay(cycles.service, cycles.owner);
  const days = calendar({ ...recordsOf(cycles), measures }, range);
  return withPregnancies(days, historyOf(cycles).cycles, pregnanciesOf(cycles));
}

/** Nothing before her first period, and none between a pregnancy and the next one. */
export const predictionOf = (cycles: CyclesOf): CyclePrediction | null =>
  isInterrupted(cycles, cycles.today) ? null : predict(historyOf(cycles), cycles.service.now());

/**
 * The next periods, for a partner's app. It works out her phase from them, so they are told in a way that leads it to the
 * one that she sees: a period that is overdue is expected tomorrow, and there is nothing to work out on the days without
 * a phase while she doesn't ovulate.
 */
export function predictionsForPartner(cycles: CyclesOf): CyclePrediction[] {
  const { today, service } = cycles;
  const history = historyOf(cycles);
  const next = predictionOf(cycles);
  const [day] = calendarOf(cycles, { startDate: today, endDate: today });
  const hasPeriod = day?.phase === CyclePhase.MENSTRUAL;
  if (!next || (!history.ovulates && !hasPeriod)) return [];
  if (history.isLate && hasPeriod) return [next]; // the one after it counts from the day on which this one begins

  const start = history.isLate ? addToDay(today, 1) : next.predictedStart;
  return [start, addToDay(start, history.cycleLength)].flatMap(
    (expected) => predict(history, service.now(), expected) ?? [],
  );
}

/** On that day she is pregnant, or still waits for her first period after it. */
export const isInterrupted = (cycles: CyclesOf, date: string): boolean =>
  !isCyclePredictable(date, historyOf(cycles).cycles, pregnanciesOf(cycles));

/** A bleeding on that day may be her first period after a pregnancy. */
export function mayBeFirstPeriod(cycles: CyclesOf, date: string): boolean {
  const isPregnant = pregnanciesOf(cycles).some(({ endedOn }) => endedOn === null);
  const last = endedPregnancies(cycles.service, cycles.owner).at(-1);
  return !isPregnant && last !== undefined && date >= firstPeriodFrom(last);
}

/** With these a period may stay away for a month, as it may in perimenopause. */
const WITH_LONG_CYCLES = [MedicalCondition.PCOS, MedicalCondition.IRREGULAR_CYCLES];

const pregnanciesOf = ({ service, owner }: CyclesOf) => service.store.rows(pregnancies, owner).list();

function recordsOf(cycles: CyclesOf): CycleRecords {
  const { service, owner, today, isShared } = cycles;
  const { store } = service;
  const logs = store.rows(dailyLogs, owner).list();
  const methods = store.rows(contraceptionMethods, owner);
  const { conditions = [] } = store.rows(medicalProfiles, owner).get('current') ?? {};
  return {
    logs,
    usual: store.rows(usualLengths, owner).get('current'),
    today,
    hasLongCycles:
      findAccount(service, owner)?.goal === UserGoal.PERIMENOPAUSE ||
      conditions.some((condition) => WITH_LONG_CYCLES.includes(condition)),
    ovulatesOn: (day) => !shouldHideFertileWindow({ methodType: methodOnDay(methods, day)?.type }),
    pregnancyEnds: pregnanciesOf(cycles).flatMap(({ endedOn }) => endedOn ?? []),
    positiveTests: isShared
      ? []
      : logs.filter((log) => isTestPositive(log, TestPhotoType.PREGNANCY)).map(({ date }) => date),
  };
}
