/*
 * Ranks the accounts that take part by the points they earned in a period. Only the choice to take
 * part is stored; points and levels are recounted from each player's diary on each request, so the
 * work grows with the number of players and their days.
 */
import type { Leaderboard, LeaderboardPeriod } from '@ambrel/api-client';
import { addToDay, calculateLevel, FeatureKey } from '@ambrel/domain';

import { findAccount } from '../accounts/accounts';
import { usesFeature } from '../settings/preferences';
import type { Service } from '../types';
import { table } from '../store';
import { diaryOf } from './diary';
import { historyOf } from './history';

const STANDING = 'standing';
const PERIOD_DAYS = { weekly: 7, monthly: 30 };

const standings = table<{ optedIn: boolean }>('leaderboard');

export const isOptedIn = ({ store }: Service, owner: string): boolean =>
  store.rows(standings, owner).get(STANDING)?.optedIn ?? false;

export const setOptedIn = ({ store }: Service, owner: string, optedIn: boolean) =>
  store.rows(standings, owner).put(STANDING, { optedIn });

interface LeaderboardQuestion {
  period: LeaderboardPeriod;
  /** Who is asking. */
  userId: string;
  /** Names the day that an instant is on in her calendar. */
  calendarDay: (instant: Date) => string;
}

/** Nobody appears on it who has not chosen to, or has switched the game off since. */
export function leaderboard(
  service: Service,
  { period, userId, calendarDay }: LeaderboardQuestion,
): Leaderboard {
  // The empty text sorts before any date, so all days count. For a week, today is one of the
  // seven: on 2024-03-07 the first day is 2024-03-01.
  const firstDay = period === 'alltime' ? '' : addToDay(calendarDay(service.now()), 1 - PERIOD_DAYS[period]);
  const players = service.store
    .owners(standings)
    .filter((owner) => isOptedIn(service, owner) && usesFeature(service, owner, FeatureKey.GAMIFICATION))
    .flatMap((owner) => findAccount(service, owner) ?? [])
    .map(({ id, displayName }) => {
      // The level comes from all her points, whatever the period. Days are named by the calendar
      // of the one who asks, for the other players too.
      const { xp, xpOfDay } = historyOf(diaryOf(service, id, calendarDay));
      const earned = [...xpOfDay].filter(([day]) => day >= firstDay);
      return {
        userId: id,
        displayName,
        level: calculateLevel({ xp }),
        xp: earned.reduce((sum, [, value]) => sum + value, 0),
        isCurrentUser: id === userId,
      };
    });
  // Players with equal points keep the order they came in and get different ranks.
  const entries = players
    .sort((a, b) => b.xp - a.xp)
    .map((player, index) => ({ ...player, rank: index + 1 }));
  return { entries, currentUserRank: entries.find(({ isCurrentUser }) => isCurrentUser)?.rank ?? null };
}
