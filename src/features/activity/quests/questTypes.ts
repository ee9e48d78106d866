import { QuestType } from '@ambrel/domain';
import type { Href } from 'expo-router';

/** She counts these herself, one at a time. The others follow from her records or from her phone. */
export const MANUAL_QUEST_TYPES: readonly QuestType[] = [
  QuestType.WATER,
  QuestType.DRINK_WATER,
  QuestType.MEDITATION,
  QuestType.VITAMINS,
  QuestType.STRETCHING,
  QuestType.BREATHING,
  QuestType.WALK_OUTSIDE,
  QuestType.NO_SCREEN_30MIN,
  QuestType.JOURNAL,
  QuestType.GRATITUDE,
  QuestType.HEALTHY_MEAL,
  QuestType.EARLY_SLEEP,
];

/** The screen on which a quest is done. */
export const QUEST_ACTION_ROUTES: Readonly<Partial<Record<QuestType, Href>>> = {
  LOG_TODAY: '/(app)/log',
  JOURNAL: '/(app)/log',
  MEDICATION_INTAKE: '/(app)/(tabs)/activity',
};
