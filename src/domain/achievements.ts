import { QuestType } from './enums/quests';

export type AchievementCheck =
  | { kind: 'streak' | 'level' | 'logging_days' | 'contraception_streak'; value: number }
  | { kind: 'quest_count'; questType: QuestType; value: number }
  | { kind: 'passive_trifecta' };

export interface AchievementDefinition {
  type: string;
  label: string;
  description: string;
  xp: number;
  check: Readonly<AchievementCheck>;
}

export const ACHIEVEMENT_DEFINITIONS: readonly Readonly<AchievementDefinition>[] = [
  {
    type: 'streak_7',
    label: 'Week Warrior',
    description: 'Maintain a 7-day streak',
    xp: 25,
    check: { kind: 'streak', value: 7 },
  },
  {
    type: 'streak_30',
    label: 'Monthly Master',
    description: 'Maintain a 30-day streak',
    xp: 50,
    check: { kind: 'streak', value: 30 },
  },
  {
    type: 'level_5',
    label: 'Rising Star',
    description: 'Reach level 5',
    xp: 0,
    check: { kind: 'level', value: 5 },
  },
  {
    type: 'level_10',
    label: 'Experienced',
    description: 'Reach level 10',
    xp: 0,
    check: { kind: 'level', value: 10 },
  },
  {
    type: 'level_25',
    label: 'Veteran',
    description: 'Reach level 25',
    xp: 0,
    check: { kind: 'level', value: 25 },
  },
  {
    type: 'level_50',
    label: 'Grandmaster',
    description: 'Reach level 50',
    xp: 0,
    check: { kind: 'level', value: 50 },
  },
  {
    type: 'hydration_30',
    label: 'Hydration Hero',
    description: 'Complete the water quest 30 times',
    xp: 30,
    check: { kind: 'quest_count', questType: QuestType.WATER, value: 30 },
  },
  {
    type: 'steps_marathoner',
    label: 'Marathoner',
    description: 'Complete the steps quest 100 times',
    xp: 50,
    check: { kind: 'quest_count', questType: QuestType.STEPS, value: 100 },
  },
  {
    type: 'logging_month_20',
    label: 'Consistent Logger',
    description: 'Log 20+ days in a single month',
    xp: 50,
    check: { kind: 'logging_days', value: 20 },
  },
  {
    type: 'contraception_30',
    label: 'Pill Perfect',
    description: '30 consecutive days of contraception tracking',
    xp: 75,
    check: { kind: 'contraception_streak', value: 30 },
  },
  {
    type: 'passive_trifecta',
    label: 'Triple Sync',
    description: 'Complete all 3 passive quests (Steps, Sleep, Activity) in one day',
    xp: 40,
    check: { kind: 'passive_trifecta' },
  },
];
