/*
 * Works out the quests of a day from the diary alone and stores nothing, so past days can be
 * counted again in the same way. Quests by type come first, then one for each medication in use; a
 * last pass decides for all of them what is completed and what it brings.
 */
import type { Quest } from '@ambrel/api-client';
import {
  CORE_QUEST_TYPES,
  daysFrom,
  getStreakBonus,
  plannedDoses,
  QUEST_CONFIGS,
  QuestType,
  WELLNESS_DAILY_COUNT,
  WELLNESS_QUEST_POOL,
} from '@ambrel/domain';

import { isInUse, startedOn } from '../medications/medications';
import type { Diary } from './diary';

/** These follow from her records alone and can't be ticked off. */
export const FOLLOWED_QUESTS = [QuestType.LOG_TODAY, QuestType.MEDICATION_INTAKE, QuestType.CONTRACEPTION];

/** The quests of a day and how far she is. The streak that she has on that day adds to what they bring. */
export function questsOfDay(diary: Diary, day: string, streak: number): Quest[] {
  const types = [
    ...CORE_QUEST_TYPES,
    ...diary.healthQuests,
    ...wellnessOfDay(day),
    ...(diary.takesPill(day) ? [QuestType.CONTRACEPTION] : []),
  ];
  const quests = types.map((type) => ({
    id: `${day}-${type}`,
    type,
    current: diary.progressOf(day, type),
    target: QUEST_CONFIGS[type].defaultTarget,
  }));
  return [...quests, ...medicationQuests(diary, day)].map((quest) => {
    const completed = quest.current >= quest.target;
    // With 25 points and a bonus of 0.1, 27.5 is rounded to 28.
    const xp = Math.round(QUEST_CONFIGS[quest.type].xp * (1 + getStreakBonus({ streak })));
    return { completed, xpAwarded: completed ? xp : 0, ...quest };
  });
}

/**
 * A medication with no dose planned that day is left out: with a target of 0 it would count as
 * completed at once.
 */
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

/**
 * The choice hangs on the date alone, so a recount finds the same quests. With a minimum of 2, a
 * maximum of 4 and a pool of 10, turn 7 gives 2 + 7 % 3 = 3 quests, from index 14 % 10 = 4 on. The
 * absolute value keeps the index from going negative before 2020.
 */
function wellnessOfDay(day: string): QuestType[] {
  const { min, max } = WELLNESS_DAILY_COUNT;
  const turn = Math.abs(daysFrom('2020-01-01', day));
  return Array.from(
    { length: min + (turn % (max - min + 1)) },
    (_, index) => WELLNESS_QUEST_POOL[(turn * min + index) % WELLNESS_QUEST_POOL.length]!,
  );
}
