import type { DailyLog } from '@ambrel/api-client';
import { MoodType } from '@ambrel/domain';

/** How good a mood feels. One that she has added herself says nothing, but counts as an entry. */
const MOOD_SCORES = new Map<string, number>([
  [MoodType.HAPPY, 1],
  [MoodType.CALM, 1],
  [MoodType.ENERGETIC, 1],
  [MoodType.CONFIDENT, 1],
  [MoodType.FOCUSED, 0.8],
  [MoodType.EMOTIONAL, 0],
  [MoodType.SENSITIVE, -0.4],
  [MoodType.CONFUSED, -0.4],
  [MoodType.ANXIOUS, -0.8],
  [MoodType.IRRITABLE, -0.8],
  [MoodType.SAD, -1],
  [MoodType.DEPRESSED, -1],
]);

const LOW_MOOD = -0.34;
const MIN_VALUES = 2;

type Values = (number | null)[];
type Log = Pick<DailyLog, 'date' | 'weightKg' | 'weight'> & { moods: { type: string }[] };

export interface MoodAndWeight {
  /** From 0 on her worst day to 1 on her best, an entry for each log. Null while there is too little for a line. */
  mood: Values | null;
  /** From 0 for the lowest weight to 1 for the highest. */
  weight: Values | null;
  /** The lightest and the heaviest, in kg. */
  weightRange: [number, number] | null;
  /** The logs of a low mood. */
  lowMoodIndices: number[];
  /** The days of the logs: what she hasn't logged takes no room. */
  days: string[];
}

/** Both on a scale of their own, so that their shapes can be compared. Nothing while neither has enough values. */
export function moodAndWeight(diary: Log[]): MoodAndWeight | null {
  const logs = [...diary].sort((a, b) => a.date.localeCompare(b.date));
  const moods = logs.map(dayMoodScore);
  const weights = logs.map(({ weightKg, weight }) => weightKg ?? weight ?? null);
  if (!isLine(moods) && !isLine(weights)) return null;

  const hasWeight = isLine(weights);
  return {
    mood: isLine(moods) ? normalize(moods) : null,
    weight: hasWeight ? normalize(weights) : null,
    weightRange: hasWeight ? rangeOf(weights) : null,
    lowMoodIndices: moods.flatMap((score, index) => (score !== null && score <= LOW_MOOD ? index : [])),
    days: logs.map(({ date }) => date),
  };
}

const isLine = (values: Values): boolean => values.filter((value) => value !== null).length >= MIN_VALUES;

export function dayMoodScore({ moods }: Pick<Log, 'moods'>): number | null {
  if (moods.length === 0) return null;
  return moods.reduce((sum, { type }) => sum + (MOOD_SCORES.get(type) ?? 0), 0) / moods.length;
}

/** From 0 for the lowest value to 1 for the highest. Equal ones lie at 0. */
export function normalize(values: Values): Values {
  const [lowest, highest] = rangeOf(values);
  const range = highest - lowest || 1;
  return values.map((value) => (value === null ? null : (value - lowest) / range));
}

function rangeOf(values: Values): [number, number] {
  const known = values.filter((value) => value !== null);
  return [Math.min(...known), Math.max(...known)];
}
