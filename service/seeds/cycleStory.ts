import type { DailyLog } from '@ambrel/api-client';
import { addToDay, BleedingIntensity, CervicalMucus, daysFrom, eachDay, flowOf } from '@ambrel/domain';

import { historyOf } from '../cycles/cycleRecords';
import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import type { Diary } from './diary';

interface CyclePlan {
  /** Where she stands today, 1 on the first day of bleeding. */
  dayOfCycle: number;
  /** Her finished cycles, the oldest first. */
  lengths: number[];
  /** How far back she logged more than her bleeding. */
  loggedDays: number;
  skipToday?: boolean;
}

const LUTEAL_DAYS = 14;
const { LIGHT, MEDIUM, HEAVY } = BleedingIntensity;
const PERIOD = [MEDIUM, HEAVY, MEDIUM, LIGHT, LIGHT];

/** Writes a diary as a woman with this history would have kept it. */
export function cycleStory(diary: Diary, { dayOfCycle, lengths, loggedDays, skipToday }: CyclePlan): void {
  const logs = diary.service.store.rows(dailyLogs, diary.owner);
  const lastDay = skipToday ? addToDay(diary.today, -1) : diary.today;
  let start = addToDay(diary.today, 1 - dayOfCycle - lengths.reduce((sum, length) => sum + length, 0));

  for (const length of [...lengths, 0]) {
    for (const [day, flow] of PERIOD.entries()) {
      const date = addToDay(start, day);
      if (date <= lastDay) logs.put(date, { ...emptyLog(date), ...flowOf(flow, day === 0) });
    }
    start = addToDay(start, length);
  }
  if (loggedDays === 0) return;
  for (const { date, ...day } of daysOfHerCycles(diary, loggedDays)) {
    if (date <= lastDay) logs.put(date, { ...(logs.get(date) ?? emptyLog(date)), ...entries(day) });
  }
}

interface DayOfHerCycle {
  date: string;
  dayOfCycle: number;
  daysToPeriod: number;
  daysToOvulation: number;
}

/** Today and the days before it, as the service reckons with them: what her body does must fit what she is told. */
export function daysOfHerCycles({ service, owner, today }: Diary, count: number): DayOfHerCycle[] {
  const { cycles, cycleLength } = historyOf({ service, owner, today });
  return eachDay(addToDay(today, -count), today).flatMap((date) => {
    const cycle = cycles.findLast(({ startDate }) => startDate <= date);
    if (!cycle) return [];
    const dayOfCycle = daysFrom(cycle.startDate, date) + 1;
    const daysToPeriod = (cycle.length ?? cycleLength) + 1 - dayOfCycle;
    return { date, dayOfCycle, daysToPeriod, daysToOvulation: daysToPeriod - LUTEAL_DAYS - 1 };
  });
}

/** The body's usual course: warmer after ovulation, cramps with the period, a low mood before it. */
function entries({
  dayOfCycle,
  daysToPeriod,
  daysToOvulation,
}: Omit<DayOfHerCycle, 'date'>): Partial<DailyLog> {
  const isBeforePeriod = daysToPeriod <= 4;
  const wobble = ((dayOfCycle * 7) % 5) / 50;
  return {
    temperature: Number(((daysToOvulation < 0 ? 36.75 : 36.4) + wobble).toFixed(2)),
    symptoms: [
      ...(dayOfCycle <= 2 ? [{ type: 'CRAMPS', severity: 8 - dayOfCycle * 2 }] : []),
      ...(isBeforePeriod ? [{ type: 'BREAST_TENDERNESS', severity: 4 }] : []),
    ],
    moods: [
      { type: isBeforePeriod ? 'IRRITABLE' : dayOfCycle % 3 === 0 ? 'ENERGETIC' : 'CALM', intensity: 5 },
    ],
    cervicalMucus: daysToOvulation >= 0 && daysToOvulation < 3 ? CervicalMucus.EGG_WHITE : null,
    stressLevel: isBeforePeriod ? 4 : 2,
  };
}

/** A man's diary has moods, sleep and his weight in it. */
export function hisStory({ service, owner, today }: Diary): void {
  const logs = service.store.rows(dailyLogs, owner);
  for (const [index, date] of eachDay(addToDay(today, -20), addToDay(today, -1)).entries()) {
    const weight = 81 + (index % 4) / 10;
    logs.put(date, {
      ...emptyLog(date),
      moods: [{ type: index % 4 ? 'CALM' : 'FOCUSED', intensity: 5 }],
      stressLevel: 1 + (index % 3),
      ...(index % 3 === 0 && { weight, weightKg: weight }),
    });
  }
}
