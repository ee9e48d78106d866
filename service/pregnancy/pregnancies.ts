import type { CalendarDay, Cycle, Pregnancy } from '@ambrel/api-client';
import { addToDay, daysFrom, PREGNANCY_DAYS, PregnancyOutcome, pregnancyProgress } from '@ambrel/domain';

import { own, type Call } from '../http';
import { table, type Table } from '../store';
import type { Service } from '../types';

export interface PregnancyRecord extends Pregnancy {
  id: string;
  /** Null while she is pregnant. */
  endedOn: string | null;
  outcome: PregnancyOutcome | null;
}

/** What belongs to one pregnancy, so that the next one begins with empty lists. */
export interface OfPregnancy {
  id: string;
  pregnancyId: string | null;
}

export const pregnancies = table<PregnancyRecord>('pregnancies');

export type EndedPregnancy = PregnancyRecord & { endedOn: string };

/** The latest last. */
export const endedPregnancies = ({ store }: Service, owner: string): EndedPregnancy[] =>
  store
    .rows(pregnancies, owner)
    .list()
    .filter((pregnancy): pregnancy is EndedPregnancy => pregnancy.endedOn !== null)
    .sort((a, b) => a.endedOn.localeCompare(b.endedOn));

/** Bleeding in these days after a birth is no period. */
export const DAYS_OF_LOCHIA = 42;
const DAYS_OF_LOCHIA_AFTER_LOSS = 21;

/** From then on a bleeding may be her first period after it. */
export const firstPeriodFrom = ({ endedOn, outcome }: EndedPregnancy): string =>
  addToDay(endedOn, outcome === PregnancyOutcome.BIRTH ? DAYS_OF_LOCHIA : DAYS_OF_LOCHIA_AFTER_LOSS);

export const currentPregnancy = (call: Call): PregnancyRecord | undefined =>
  own(call, pregnancies)
    .list()
    .find(({ endedOn }) => endedOn === null);

/** The current pregnancy, or the last one: its photos and counts stay hers after the birth. */
export const latestPregnancyId = (call: Call): string | null =>
  own(call, pregnancies).list().at(-1)?.id ?? null;

export function ofLatestPregnancy<Row extends OfPregnancy>(call: Call, records: Table<Row>): Row[] {
  const id = latestPregnancyId(call);
  return own(call, records)
    .list()
    .filter(({ pregnancyId }) => pregnancyId === id);
}

/** The first day of the last period, from which the weeks are counted. */
export const firstDay = ({ dueDate }: Pregnancy): string => addToDay(dueDate, -PREGNANCY_DAYS);

/** Her calendar as her pregnancies leave it: with their weeks, and without a cycle until her period is back. */
export const withPregnancies = (
  days: CalendarDay[],
  cycles: Cycle[],
  all: PregnancyRecord[],
): CalendarDay[] =>
  days.map((day) => {
    const pregnancy = all.find((candidate) => isInWeeksOf(candidate, day.date));
    if (!pregnancy) return isCyclePredictable(day.date, cycles, all) ? day : withoutCycle(day);

    const { currentWeek, trimester } = pregnancyProgress(daysFrom(day.date, pregnancy.dueDate));
    return { ...withoutCycle(day), phase: null, pregnancyWeek: currentWeek, trimester };
  });

/** A pregnancy interrupts her cycle: from its first day on nothing follows until the next period has begun. */
export function isCyclePredictable(date: string, cycles: Cycle[], all: PregnancyRecord[]): boolean {
  const cycleStart = cycles.findLast(({ startDate }) => startDate <= date)?.startDate ?? '';
  return !all.some(
    (pregnancy) =>
      date >= firstDay(pregnancy) && (pregnancy.endedOn === null || cycleStart <= pregnancy.endedOn),
  );
}

/**
 * The weeks end before the day of the birth: from that day on she is no longer pregnant. After a loss her calendar stops
 * counting them, those that have been as well.
 */
function isInWeeksOf(pregnancy: PregnancyRecord, date: string): boolean {
  if (pregnancy.endedOn && pregnancy.outcome !== PregnancyOutcome.BIRTH) return false;
  const lastDay = pregnancy.endedOn ? addToDay(pregnancy.endedOn, -1) : addToDay(pregnancy.dueDate, 14);
  return date >= firstDay(pregnancy) && date <= lastDay;
}

const withoutCycle = (day: CalendarDay): CalendarDay => ({
  ...day,
  dayOfCycle: null,
  phase: day.log?.bleedingIntensity && day.confidence === 1 ? day.phase : null, // the period before it stays one
  isFertile: false,
  isOvulation: false,
  isPeriodStart: false,
  pregnancyRisk: null,
});
