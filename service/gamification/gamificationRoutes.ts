/*
 * Answers the game's requests for the account that is signed in. Streaks, quests and achievements
 * are counted anew from the diary on each request, so a change to an old log shows at once. What
 * is written here is only what she counts for a quest and whether she takes part in the
 * leaderboard.
 */
import type { Achievement, GamificationProgress } from '@ambrel/api-client';
import { ACHIEVEMENT_DEFINITIONS, getStreakBonus, questLogSchema, type QuestType } from '@ambrel/domain';
import { z } from 'zod';

import { body, calendarDay, own, query, refuse, routes, today, type Call } from '../http';
import { FOLLOWED_QUESTS, questsOfDay } from './dayQuests';
import { diaryOf, questLogKey, questLogs } from './diary';
import { historyOf } from './history';
import { leaderboard, setOptedIn, isOptedIn } from './leaderboard';

const leaderboardQuerySchema = z.object({ period: z.enum(['weekly', 'monthly', 'alltime']) });

export function gamificationRoutes() {
  return routes()
    .get('/gamification/progress', (call) => call.json(progress(call)))
    .get('/gamification/quests', (call) => call.json(todaysQuests(call)))
    .post('/gamification/quests/:type/log', async (call) => {
      // Comes before the body is read, so a quest that can't be counted is refused whatever was
      // sent.
      const quest = questOf(call);
      const { value } = await body(call, questLogSchema);
      const date = today(call);
      const logs = own(call, questLogs);
      const key = questLogKey(date, quest.type);
      // One row per day and type holds the sum: 2 and then 3 leave a value of 5.
      logs.put(key, { date, type: quest.type, value: (logs.get(key)?.value ?? 0) + value });
      // Asked for again after the write, so that the answer has the new count, and the longer
      // streak if this was the day's first entry.
      return call.json(questOf(call));
    })
    .get('/gamification/achievements', (call) => call.json(achievements(call)))
    .get('/gamification/leaderboard', (call) => {
      const { period } = query(call, leaderboardQuerySchema);
      const question = { period, userId: call.var.account.id, calendarDay: calendarDay(call) };
      return call.json(leaderboard(call.var.service, question));
    })
    .get('/gamification/leaderboard/me', (call) =>
      call.json({ optedIn: isOptedIn(call.var.service, call.var.account.id) }),
    )
    .post('/gamification/leaderboard/opt-in', (call) => {
      const { service, account } = call.var;
      // The request carries no wish of its own but flips the stored one, so sending it twice
      // changes nothing in the end.
      return call.json(setOptedIn(service, account.id, !isOptedIn(service, account.id)));
    });
}

function progress(call: Call): GamificationProgress {
  const { streak, bestStreak } = history(call);
  return {
    streak: streak.length,
    bestStreak,
    streakBonus: getStreakBonus({ streak: streak.length }),
    freezesUsed: streak.freezesUsed,
  };
}

/**
 * Until something is logged today, this is the streak that is left from the days before.
 */
const todaysQuests = (call: Call) => questsOfDay(diary(call), today(call), history(call).streak.length);

/** The one of today's quests that the path names. */
function questOf(call: Call) {
  // The path may hold any text; one that is no quest type matches none of today's quests and ends
  // in the 404.
  const type = call.req.param('type') as QuestType;
  if (FOLLOWED_QUESTS.includes(type)) refuse(409, 'This quest follows from what she logs');
  return (
    todaysQuests(call).find((quest) => quest.type === type) ?? refuse(404, 'Not one of her quests today')
  );
}

function achievements(call: Call): Achievement[] {
  const { unlockedOn } = history(call);
  const now = call.var.service.now().toISOString();
  return ACHIEVEMENT_DEFINITIONS.map(({ type, label, description }) => {
    const day = unlockedOn.get(type);
    const noon = `${day}T12:00:00.000Z`; // the same day in nearly every time zone
    // For an achievement of today, noon may still lie ahead, and the earlier of the two instants
    // is taken: at 09:00 UTC that is now. Both are ISO texts of the same form, so sorting them as
    // text sorts them by time.
    return { id: type, type, label, description, unlockedAt: day ? [noon, now].sort()[0]! : null };
  });
}

const diary = (call: Call) => diaryOf(call.var.service, call.var.account.id, calendarDay(call));
/**
 * Reads the whole diary again with each call, so it also sees what the same request has just
 * written.
 */
const history = (call: Call) => historyOf(diary(call));
