import type { DailyLog } from '@ambrel/api-client';
import { addToDay, BleedingIntensity, CervicalMucus, eachDay } from '@ambrel/domain';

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

const { LIGHT, MEDIUM, HEAVY } = BleedingIntensity;
const PERIOD = [MEDIUM, HEAVY, MEDIUM, LIGHT, LIGHT];

/** Writes a diary as a woman with this history would have kept it. */
export function cycleStory({ service, owner, today }: Diary, plan: CyclePlan): void {
  const logs = service.store.rows(dailyLogs, owner);
  const oldestLog = addToDay(today, -plan.loggedDays);
  const usualLength = 28;
  let start = addToDay(today, 1 - plan.dayOfCycle - plan.lengths.reduce((sum, length) => sum + length, 0));

  for (const length of [...plan.lengths, usualLength]) {
    for (let day = 1; day <= length; day += 1) {
      const date = addToDay(start, day - 1);
      if (date > today || (date === today && plan.skipToday)) return;
      const log = { ...emptyLog(date), ...bleeding(day), ...(date >= oldestLog && entries(day, length)) };
      if (day <= PERIOD.length || date >= oldestLog) logs.put(date, log);
    }
    start = addToDay(start, length);
  }
}

function bleeding(day: number): Partial<DailyLog> {
  const intensity = PERIOD[day - 1];
  return intensity ? { bleedingIntensity: intensity, isPeriodStart: day === 1 } : {};
}

/** The body's usual course: warmer after ovulation, cramps with the period, a low mood before it. */
function entries(day: number, length: number): Partial<DailyLog> {
  const toOvulation = length - 14 - day;
  const isBeforePeriod = length - day < 4;
  const wobble = ((day * 7) % 5) / 50;
  return {
    temperature: Number(((toOvulation < 0 ? 36.75 : 36.4) + wobble).toFixed(2)),
    symptoms: [
      ...(day <= 2 ? [{ type: 'CRAMPS', severity: 8 - day * 2 }] : []),
      ...(isBeforePeriod ? [{ type: 'BREAST_TENDERNESS', severity: 4 }] : []),
    ],
    moods: [{ type: isBeforePeriod ? 'IRRITABLE' : day % 3 === 0 ? 'ENERGETIC' : 'CALM', intensity: 5 }],
    cervicalMucus: toOvulation >= 0 && toOvulation < 3 ? CervicalMucus.EGG_WHITE : null,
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
