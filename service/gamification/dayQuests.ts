import type { Quest } from '@ambrel/api-client';
import {
  CORE_QUEST_TYPES,
  getStreakBonus,
  HEALTH_QUEST_TYPES,
  plannedDoses,
  QUEST_CONFIGS,
  QuestType,
  WELLNESS_DAILY_COUNT,
  WELLNESS_QUEST_POOL,
} from '@ambrel/domain';

import { daysFrom } from '../days';
import { isInUse, startedOn } from '../medications/medications';
import type { Diary, LoggedDay } from './diary';

const ML_PER_GLASS = 250;

/** What a day's log says about a quest. */
const MEASURES: Partial<Record<QuestType, (log: LoggedDay) => number>> = {
  LOG_TODAY: () => 1,
  DRINK_WATER: ({ waterMl }) => Math.floor((waterMl ?? 0) / ML_PER_GLASS),
  STEPS: ({ steps }) => steps ?? 0,
  SLEEP: ({ sleepMinutes }) => Math.round((sleepMinutes ?? 0) / 6) / 10, // hours
  ACTIVITY: ({ exerciseMinutes }) => exerciseMinutes ?? 0,
  JOURNAL: ({ notes }) => (notes ? 1 : 0),
  CONTRACEPTION: ({ contraceptionIntake }) => (contraceptionIntake?.taken ? 1 : 0),
};

/** These follow from her records alone and can't be ticked off. */
export const FOLLOWED_QUESTS = [QuestType.LOG_TODAY, QuestType.MEDICATION_INTAKE, QuestType.CONTRACEPTION];

/** The quests of a day and how far she is. The streak that she has on that day adds to what they bring. */
export function questsOfDay(diary: Diary, day: string, streak: number): Quest[] {
  const types = [
    ...CORE_QUEST_TYPES,
    ...HEALTH_QUEST_TYPES.filter((type) => isMeasured(diary, type)),
    ...wellnessOfDay(day),
    ...(diary.takesPill(day) ? [QuestType.CONTRACEPTION] : []),
  ];
  const log = diary.logs.get(day);
  const quests = types.map((type) => ({
    id: `${day}-${type}`,
    type,
    current: diary.counted(day, type) + ((log && MEASURES[type]?.(log)) ?? 0),
    target: QUEST_CONFIGS[type].defaultTarget,
  }));
  return [...quests, ...medicationQuests(diary, day)].map((quest) => {
    const completed = quest.current >= quest.target;
    const xp = Math.round(QUEST_CONFIGS[quest.type].xp * (1 + getStreakBonus({ streak })));
    return { ...quest, completed, xpAwarded: completed ? xp : 0 };
  });
}

const medicationQuests = (diary: Diary, day: string) =>
  diary.medications
    .filter((medication) => startedOn(medication) <= day && isInUse(medication, day))
    .map((medication) => ({
      id: `${day}-${medication.id}`,
      type: QuestType.MEDICATION_INTAKE,
      current: diary.dosesTaken(day, medication.id),
      target: plannedDoses(medication, day),
      medicationName: medication.name,
    }))
    .filter(({ target }) => target > 0);

/** Without health data from her phone she could never complete these. */
const isMeasured = ({ logs }: Diary, type: QuestType) =>
  [...logs.values()].some((log) => MEASURES[type]?.(log));

function wellnessOfDay(day: string): QuestType[] {
  const { min, max } = WELLNESS_DAILY_COUNT;
  const turn = daysFrom('2020-01-01', day);
  return Array.from(
    { length: min + (turn % (max - min + 1)) },
    (_, index) => WELLNESS_QUEST_POOL[(turn * min + index) % WELLNESS_QUEST_POOL.length]!,
  );
}
