import type { DailyLog } from '@ambrel/api-client';
import { HEALTH_QUEST_TYPES, QuestType, type updateDailyLogSchema } from '@ambrel/domain';
import type { z } from 'zod';

import { findAccount } from '../accounts/accounts';
import { contraceptionMethods, pillInUse } from '../contraception/methods';
import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { measuresByDay } from '../health-sync/healthSamples';
import {
  byCalendarDay,
  isTaken,
  medicationIntakes,
  medications,
  type StoredMedication,
} from '../medications/medications';
import type { Service } from '../types';
import { table } from '../store';

/** What she counted for a quest herself. */
export interface QuestLog {
  date: string;
  type: QuestType;
  value: number;
}

export const questLogs = table<QuestLog>('quest-logs');
export const questLogKey = (date: string, type: QuestType) => `${date} ${type}`;

type HealthMeasures = Pick<
  z.output<typeof updateDailyLogSchema>,
  'waterMl' | 'steps' | 'sleepMinutes' | 'exerciseMinutes'
>;

/** A day's log with what the phone's health data may have added to it. */
type LoggedDay = DailyLog & HealthMeasures;

const ML_PER_GLASS = 250;

/** What a day's log, or her phone, says about a quest. */
const MEASURES: Partial<Record<QuestType, (log: LoggedDay) => number>> = {
  DRINK_WATER: ({ waterMl }) => Math.floor((waterMl ?? 0) / ML_PER_GLASS),
  STEPS: ({ steps }) => steps ?? 0,
  SLEEP: ({ sleepMinutes }) => Math.round((sleepMinutes ?? 0) / 6) / 10, // hours
  ACTIVITY: ({ exerciseMinutes }) => exerciseMinutes ?? 0,
  JOURNAL: ({ notes }) => (notes ? 1 : 0),
  CONTRACEPTION: ({ contraceptionIntake }) => (contraceptionIntake?.taken ? 1 : 0),
};

/** Everything that quests and streaks are counted from. */
export interface Diary {
  today: string;
  logs: Map<string, LoggedDay>;
  medications: StoredMedication[];
  /** How far she is with a quest, by her log and by what she counted herself. */
  progressOf: (day: string, type: QuestType) => number;
  /** The quests that her phone's health data can tell of. Without it she could never complete them. */
  healthQuests: QuestType[];
  dosesTaken: (day: string, medicationId: string) => number;
  takesPill: (day: string) => boolean;
  /** The days with something logged since she is here, the first one first. What she remembered of before is no streak. */
  activeDays: string[];
}

/** `calendarDay` names the day that an instant is on where she is. */
export function diaryOf(service: Service, owner: string, calendarDay: (instant: Date) => string): Diary {
  const today = calendarDay(service.now());
  const logs = new Map(
    service.store
      .rows(dailyLogs, owner)
      .list()
      .map((log) => [log.date, log]),
  );
  const joinedOn = calendarDay(new Date(findAccount(service, owner)!.createdAt));
  const measures = measuresByDay(service, owner);
  const measured = (day: string, type: QuestType) =>
    MEASURES[type]?.({ ...emptyLog(day), ...measures.get(day), ...logs.get(day) }) ?? 0;
  const counted = service.store.rows(questLogs, owner);
  const taken = service.store.rows(medicationIntakes, owner).list().filter(isTaken);
  const intakes = byCalendarDay(taken, calendarDay);
  const methods = service.store.rows(contraceptionMethods, owner);
  const days = [...logs.keys(), ...[...counted.list(), ...intakes].map(({ date }) => date)];
  return {
    today,
    logs,
    medications: service.store.rows(medications, owner).list(),
    progressOf: (day, type) =>
      type === QuestType.LOG_TODAY
        ? Number(logs.has(day))
        : (counted.get(questLogKey(day, type))?.value ?? 0) + measured(day, type),
    healthQuests: HEALTH_QUEST_TYPES.filter((type) =>
      [...logs.keys(), ...measures.keys()].some((day) => measured(day, type) > 0),
    ),
    dosesTaken: (day, id) =>
      intakes.filter(({ medicationId, date }) => medicationId === id && date === day).length,
    takesPill: (day) => pillInUse(methods, day) !== undefined,
    activeDays: [...new Set(days)].filter((day) => day >= joinedOn && day <= today).sort(),
  };
}
