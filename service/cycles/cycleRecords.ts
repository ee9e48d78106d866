import type { CalendarDay, Cycle, CyclePrediction, DayRange } from '@ambrel/api-client';
import { shouldHideFertileWindow } from '@ambrel/domain';

import { contraceptionMethods, methodOnDay } from '../contraception/methods';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { measuresByDay } from '../health-sync/healthSamples';
import { today, type Call } from '../http';
import { isCyclePredictable, pregnancies, withPregnancies } from '../pregnancy/pregnancies';
import type { Service } from '../types';
import { calendar, cycleHistory, predict, type CycleHistory, type CycleRecords } from './cycleRules';
import { usualLengths } from './usualLengths';

/** Whose cycles, seen from which day. */
export interface CyclesOf {
  service: Service;
  owner: string;
  today: string;
}

export const callersCycles = (call: Call): CyclesOf => ({
  service: call.var.service,
  owner: call.var.account.id,
  today: today(call),
});

export const historyOf = (cycles: CyclesOf): CycleHistory => cycleHistory(recordsOf(cycles));

/**
 * The running cycle as she sees it. It has no length of its own yet, but her usual one. After a pregnancy its days are
 * counted from the end of that, until a period begins.
 */
export function currentCycle(cycles: CyclesOf): Cycle | null {
  const { cycles: all, cycleLength } = historyOf(cycles);
  const current = all.at(-1);
  if (!current) return null;
  const ends = pregnanciesOf(cycles).map(({ endedOn }) => endedOn ?? '');
  return { ...current, startDate: [current.startDate, ...ends].sort().at(-1)!, length: cycleLength };
}

export function calendarOf(cycles: CyclesOf, range: DayRange): CalendarDay[] {
  const measures = measuresByDay(cycles.service, cycles.owner);
  const days = calendar({ ...recordsOf(cycles), measures }, range);
  return withPregnancies(days, historyOf(cycles).cycles, pregnanciesOf(cycles));
}

/** Nothing before her first period, and none between a pregnancy and the next one. */
export const predictionOf = (cycles: CyclesOf, periodsAhead = 0): CyclePrediction | null =>
  isInterrupted(cycles, cycles.today) ? null : predict(historyOf(cycles), cycles.service.now(), periodsAhead);

/** On that day she is pregnant, or still waits for her first period after it. */
export const isInterrupted = (cycles: CyclesOf, date: string): boolean =>
  !isCyclePredictable(date, historyOf(cycles).cycles, pregnanciesOf(cycles));

const pregnanciesOf = ({ service, owner }: CyclesOf) => service.store.rows(pregnancies, owner).list();

function recordsOf(cycles: CyclesOf): CycleRecords {
  const { service, owner, today } = cycles;
  const { store } = service;
  const methods = store.rows(contraceptionMethods, owner);
  return {
    logs: store.rows(dailyLogs, owner).list(),
    usual: store.rows(usualLengths, owner).get('current'),
    today,
    ovulatesOn: (day) => !shouldHideFertileWindow({ methodType: methodOnDay(methods, day)?.type }),
    pregnancyEnds: pregnanciesOf(cycles).flatMap(({ endedOn }) => endedOn ?? []),
  };
}
