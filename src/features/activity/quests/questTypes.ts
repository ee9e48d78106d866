import { QuestType, WELLNESS_QUEST_POOL } from '@ambrel/domain';
import type { Href } from 'expo-router';

/** She counts these herself, one at a time. The others follow from her records or from her phone. */
export const MANUAL_QUEST_TYPES: readonly QuestType[] = [
  QuestType.DRINK_WATER,
  QuestType.WATER,
  QuestType.VITAMINS,
  ...WELLNESS_QUEST_POOL,
];

/** The screen on which a quest is done. */
export const QUEST_ACTION_ROUTES: Readonly<Partial<Record<QuestType, Href>>> = {
  LOG_TODAY: '/(app)/log',
  JOURNAL: '/(app)/log',
  MEDICATION_INTAKE: '/(app)/(tabs)/activity',
};
