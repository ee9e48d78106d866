/*
 * Describes the daily quests as constant tables: what each one asks for, what it earns, which
 * group it belongs to and how it bears on a personality type. The tables share the quest type as
 * their key, so a quest found in one can be looked up in another. The main table must cover every
 * type, or the code does not compile, while the personality weights may leave types out. The group
 * lists repeat what the categories in the main table say, so a quest that changes its category
 * must change its list too.
 */
import { QuestType } from './enums/quests';

export interface QuestConfig {
  /**
   * Repeats the key of the table, so that a config passed on by itself still names its quest. The
   * compiler does not compare the two.
   */
  type: QuestType;
  /** What completes it, in the quest's own unit: glasses, steps, hours, minutes or times. */
  defaultTarget: number;
  /**
   * A fixed amount for each type, from 5 for VITAMINS to 20 for STEPS.
   */
  xp: number;
  /**
   * Plain English text, not a key into the app's texts as in the pregnancy checklist.
   */
  label: string;
  emoji: string;
  /**
   * The first three have a list of types below; medication, habit and contraception have none.
   * DRINK_WATER and WATER both ask for 8, but one is core and the other a habit.
   */
  category: 'core' | 'health' | 'wellness' | 'medication' | 'habit' | 'contraception';
}

// prettier-ignore
export const QUEST_CONFIGS: Readonly<Record<QuestType, Readonly<QuestConfig>>> = {
  LOG_TODAY: { type: QuestType.LOG_TODAY, defaultTarget: 1, xp: 10, label: 'Log Today', emoji: '📝', category: 'core' },
  DRINK_WATER: { type: QuestType.DRINK_WATER, defaultTarget: 8, xp: 10, label: 'Drink Water', emoji: '💧', category: 'core' },
  STEPS: { type: QuestType.STEPS, defaultTarget: 8000, xp: 20, label: 'Daily Steps', emoji: '👟', category: 'health' },
  SLEEP: { type: QuestType.SLEEP, defaultTarget: 8, xp: 15, label: 'Sleep Hours', emoji: '🌙', category: 'health' },
  ACTIVITY: { type: QuestType.ACTIVITY, defaultTarget: 15, xp: 15, label: 'Activity Minutes', emoji: '🏃', category: 'health' },
  MEDITATION: { type: QuestType.MEDITATION, defaultTarget: 5, xp: 10, label: 'Meditation Minutes', emoji: '🧘', category: 'wellness' },
  STRETCHING: { type: QuestType.STRETCHING, defaultTarget: 1, xp: 10, label: 'Stretching', emoji: '🤸', category: 'wellness' },
  BREATHING: { type: QuestType.BREATHING, defaultTarget: 1, xp: 10, label: 'Breathing Exercise', emoji: '🌬️', category: 'wellness' },
  WALK_OUTSIDE: { type: QuestType.WALK_OUTSIDE, defaultTarget: 1, xp: 10, label: 'Walk Outside', emoji: '🚶', category: 'wellness' },
  NO_SCREEN_30MIN: { type: QuestType.NO_SCREEN_30MIN, defaultTarget: 1, xp: 10, label: 'No Screen 30min', emoji: '📵', category: 'wellness' },
  JOURNAL: { type: QuestType.JOURNAL, defaultTarget: 1, xp: 10, label: 'Journal Entry', emoji: '📓', category: 'wellness' },
  GRATITUDE: { type: QuestType.GRATITUDE, defaultTarget: 1, xp: 10, label: 'Gratitude', emoji: '🙏', category: 'wellness' },
  HEALTHY_MEAL: { type: QuestType.HEALTHY_MEAL, defaultTarget: 1, xp: 10, label: 'Healthy Meal', emoji: '🥗', category: 'wellness' },
  EARLY_SLEEP: { type: QuestType.EARLY_SLEEP, defaultTarget: 1, xp: 10, label: 'Early Sleep', emoji: '😴', category: 'wellness' },
  MEDICATION_INTAKE: { type: QuestType.MEDICATION_INTAKE, defaultTarget: 1, xp: 10, label: 'Take Medication', emoji: '💊', category: 'medication' },
  WATER: { type: QuestType.WATER, defaultTarget: 8, xp: 10, label: 'Water Glasses', emoji: '💧', category: 'habit' },
  VITAMINS: { type: QuestType.VITAMINS, defaultTarget: 1, xp: 5, label: 'Take Vitamins', emoji: '💊', category: 'habit' },
  CONTRACEPTION: { type: QuestType.CONTRACEPTION, defaultTarget: 1, xp: 10, label: 'Take Contraception', emoji: '💊', category: 'contraception' },
};

/**
 * These must match the quests whose category is 'core'.
 */
export const CORE_QUEST_TYPES: readonly QuestType[] = [QuestType.LOG_TODAY, QuestType.DRINK_WATER];

export const HEALTH_QUEST_TYPES: readonly QuestType[] = [
  QuestType.STEPS,
  QuestType.SLEEP,
  QuestType.ACTIVITY,
];

/** Each day draws a few of these. */
export const WELLNESS_QUEST_POOL: readonly QuestType[] = [
  QuestType.MEDITATION,
  QuestType.STRETCHING,
  QuestType.BREATHING,
  QuestType.WALK_OUTSIDE,
  QuestType.NO_SCREEN_30MIN,
  QuestType.JOURNAL,
  QuestType.GRATITUDE,
  QuestType.HEALTHY_MEAL,
  QuestType.EARLY_SLEEP,
];
/**
 * Both bounds lie well below the nine quests of the pool, so it can fill a draw without repeats.
 */
export const WELLNESS_DAILY_COUNT = { min: 2, max: 3 } as const;

/** Which pole of a personality dimension a quest speaks for, and how strongly. */
export interface MbtiQuestWeight {
  dimension: 'EI' | 'SN' | 'TF' | 'JP';
  /**
   * Has to be one of the two letters in dimension. The type allows any of the eight, so a pair
   * such as 'EI' with 'T' would compile.
   */
  positivePole: 'E' | 'I' | 'S' | 'N' | 'T' | 'F' | 'J' | 'P';
  weight: number;
}

/**
 * Partial, because WATER, VITAMINS and CONTRACEPTION carry no weight. Weights run from 1.1 to 1.3,
 * and 'JP' has entries for J alone.
 */
export const MBTI_QUEST_WEIGHTS: Readonly<Partial<Record<QuestType, Readonly<MbtiQuestWeight>>>> = {
  JOURNAL: { dimension: 'EI', positivePole: 'I', weight: 1.3 },
  GRATITUDE: { dimension: 'EI', positivePole: 'I', weight: 1.2 },
  NO_SCREEN_30MIN: { dimension: 'EI', positivePole: 'I', weight: 1.2 },
  WALK_OUTSIDE: { dimension: 'EI', positivePole: 'E', weight: 1.3 },
  ACTIVITY: { dimension: 'EI', positivePole: 'E', weight: 1.2 },
  STEPS: { dimension: 'SN', positivePole: 'S', weight: 1.2 },
  DRINK_WATER: { dimension: 'SN', positivePole: 'S', weight: 1.1 },
  HEALTHY_MEAL: { dimension: 'SN', positivePole: 'S', weight: 1.2 },
  MEDITATION: { dimension: 'SN', positivePole: 'N', weight: 1.3 },
  BREATHING: { dimension: 'SN', positivePole: 'N', weight: 1.2 },
  LOG_TODAY: { dimension: 'TF', positivePole: 'T', weight: 1.2 },
  STRETCHING: { dimension: 'TF', positivePole: 'F', weight: 1.2 },
  EARLY_SLEEP: { dimension: 'TF', positivePole: 'F', weight: 1.1 },
  MEDICATION_INTAKE: { dimension: 'JP', positivePole: 'J', weight: 1.3 },
  SLEEP: { dimension: 'JP', positivePole: 'J', weight: 1.2 },
};

/**
 * Gives JOURNAL the entry 'EI', 'I', 1.3, and WATER undefined, which callers must handle. The
 * result is the table's own object, not a copy, so it must not be changed.
 */
export function getMbtiQuestWeight(type: QuestType): Readonly<MbtiQuestWeight> | undefined {
  return MBTI_QUEST_WEIGHTS[type];
}
