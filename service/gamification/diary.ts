import type { DailyLog } from '@ambrel/api-client';
import { medicationDay, type QuestType, type updateDailyLogSchema } from '@ambrel/domain';
import type { z } from 'zod';

import { contraceptionMethods, pillInUse } from '../contraception/methods';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { isTaken, medicationIntakes, medications, type StoredMedication } from '../medications/medications';
import type { Service } from '../service';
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
export type LoggedDay = DailyLog & HealthMeasures;

/** Everything that quests and streaks are counted from. */
export interface Diary {
  today: string;
  logs: Map<string, LoggedDay>;
  medications: StoredMedication[];
  counted: (day: string, type: QuestType) => number;
  dosesTaken: (day: string, medicationId: string) => number;
  takesPill: (day: string) => boolean;
  /** The days with something logged, the first one first. */
  activeDays: string[];
}

export function diaryOf(service: Service, owner: string, today: string): Diary {
  const logs = new Map(
    service.store
      .rows(dailyLogs, owner)
      .list()
      .map((log) => [log.date, log]),
  );
  const counted = service.store.rows(questLogs, owner);
  const intakes = service.store.rows(medicationIntakes, owner).list().filter(isTaken);
  const methods = service.store.rows(contraceptionMethods, owner);

  // her today may be another day than the one under which today's intakes are kept
  const intakeDay = (day: string) => (day === today ? medicationDay(service.now()) : day);
  const days = [...logs.keys(), ...[...counted.list(), ...intakes].map(({ date }) => date)];
  return {
    today,
    logs,
    medications: service.store.rows(medications, owner).list(),
    counted: (day, type) => counted.get(questLogKey(day, type))?.value ?? 0,
    dosesTaken: (day, id) =>
      intakes.filter(({ medicationId, date }) => medicationId === id && date === intakeDay(day)).length,
    takesPill: (day) => pillInUse(methods, day) !== undefined,
    activeDays: [...new Set(days)].filter((day) => day <= today).sort(),
  };
}
