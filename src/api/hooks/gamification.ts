import {
  formatDate,
  SexualActivityType,
  type questLogSchema,
  QuestType,
  type QuickLogAction,
  type quickLogSchema,
  type QuickLogValue,
} from '@ambrel/domain';
import { useQuery } from '@tanstack/react-query';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { inTurn } from '../inTurn';
import { path } from '../path';
import { StaleTimes } from '../queryCache';
import { GAMIFICATION_KEY, LEADERBOARD_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, flag, instant, list, needed, number, optional, or, record, text } from '../records';
import { readDay, type DailyLog } from './dailyLogs';

export interface GamificationProgress {
  /** Days in a row with something logged. */
  streak: number;
  bestStreak: number;
  /** The experience that the streak adds, as a fraction: 0.05 is 5 %. */
  streakBonus: number;
  freezesUsed: number;
}

const asProgress = record<GamificationProgress>({
  streak: or(number, 0),
  bestStreak: or(number, 0),
  streakBonus: or(number, 0),
  freezesUsed: or(number, 0),
});

/** One of today's quests. */
export interface Quest {
  id: string;
  type: QuestType;
  current: number;
  target: number;
  completed: boolean;
  xpAwarded: number;
  /** Which medication a medication quest is about. */
  medicationName?: string;
}

const asQuest = record<Quest>({
  id: needed(text),
  type: needed(anyOf(QuestType)),
  current: or(number, 0),
  target: or(number, 1),
  completed: flag,
  xpAwarded: or(number, 0),
  medicationName: optional(text),
});

export interface Achievement {
  id: string;
  /** Its code, such as "streak_7". */
  type: string;
  label: string;
  description: string;
  /** Null while it is locked. */
  unlockedAt: string | null;
}

const asAchievement = record<Achievement>({
  id: needed(text),
  type: or(text, ''),
  label: needed(text),
  description: or(text, ''),
  unlockedAt: instant,
});

export interface LeaderboardEntry {
  userId: string;
  rank: number;
  displayName: string | null;
  level: number;
  xp: number;
  isCurrentUser: boolean;
}

export interface Leaderboard {
  /** The first rank first. */
  entries: LeaderboardEntry[];
  currentUserRank: number | null;
}

const asLeaderboard = record<Leaderboard>({
  entries: list(
    record<LeaderboardEntry>({
      userId: needed(text),
      rank: needed(number),
      displayName: text,
      level: or(number, 1),
      xp: or(number, 0),
      isCurrentUser: flag,
    }),
  ),
  currentUserRank: number,
});

export interface LeaderboardStanding {
  /** Whether she takes part. */
  optedIn: boolean;
}

const asStanding = record<LeaderboardStanding>({ optedIn: flag });

export type LeaderboardPeriod = 'weekly' | 'monthly' | 'alltime';

export const useGamificationProgress = () =>
  useQuery({
    queryKey: [...GAMIFICATION_KEY, 'progress'],
    queryFn: () => read('/gamification/progress', needed(asProgress)),
    staleTime: StaleTimes.SEMI_STATIC,
  });

export const useQuests = () =>
  useQuery({
    queryKey: [...GAMIFICATION_KEY, 'quests'],
    queryFn: () => read('/gamification/quests', list(asQuest)),
  });

export const useAchievements = () =>
  useQuery({
    queryKey: [...GAMIFICATION_KEY, 'achievements'],
    queryFn: () => read('/gamification/achievements', list(asAchievement)),
  });

export const useLeaderboard = ({ period }: { period: LeaderboardPeriod }) =>
  useQuery({
    queryKey: [...LEADERBOARD_KEY, period],
    queryFn: () => read('/gamification/leaderboard', needed(asLeaderboard), { period }),
  });

export const useMyRank = () =>
  useQuery({
    queryKey: [...LEADERBOARD_KEY, 'me'],
    queryFn: () => read('/gamification/leaderboard/me', needed(asStanding)),
  });

export const useLogQuest = () =>
  useChange(
    'quest',
    async ({ type, ...progress }: { type: QuestType } & z.input<typeof questLogSchema>) =>
      (await apiClient.post<Quest>(path`/gamification/quests/${type}/log`, progress)).data,
  );

/** Joins the leaderboard, or leaves it. */
export const useToggleLeaderboardOptIn = () =>
  useChange(
    'leaderboard',
    async () => (await apiClient.post<LeaderboardStanding>('/gamification/leaderboard/opt-in')).data,
  );

const ALONE = SexualActivityType.MASTURBATION;

/**
 * What a day tells already isn't written once more: its pill would get another time, and sex count twice. She has said so on a
 * screen, or presses again when an answer got lost, perhaps in another run of the app.
 */
const IS_TOLD: Partial<Record<`${QuickLogAction} ${QuickLogValue}`, (day: DailyLog) => boolean>> = {
  'pill_taken TAKEN': ({ contraceptionIntake }) => contraceptionIntake?.taken === true,
  'sex YES': ({ sexualActivities }) =>
    sexualActivities.some(({ hadSex, activityType }) => hadSex && activityType !== ALONE),
};

/** Logs one answer of a notification. Without a date it counts for her today. */
export const quickLog = (answer: z.input<typeof quickLogSchema>) =>
  inTurn('day', async () => {
    const isTold = IS_TOLD[`${answer.action} ${answer.value}`];
    const day = isTold && (await readDay(answer.date ?? formatDate(new Date())));
    if (!day || !isTold(day)) await apiClient.post('/daily-logs/quick-log', answer);
  });

export const useQuickLog = () => useChange('day', quickLog);
