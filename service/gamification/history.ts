import {
  ACHIEVEMENT_DEFINITIONS,
  addToDay,
  calculateLevel,
  HEALTH_QUEST_TYPES,
  QuestType,
  type AchievementCheck,
} from '@ambrel/domain';

import { questsOfDay } from './dayQuests';
import type { Diary } from './diary';
import { streakUntil, streaksOn, type Streak } from './streaks';

/** What she has reached, counted anew from her diary, day after day. */
export interface History {
  streak: Streak;
  bestStreak: number;
  xpOfDay: Map<string, number>;
  xp: number;
  /** The day on which each achievement was unlocked. */
  unlockedOn: Map<string, string>;
}

/** Where she stands at the end of a day, as far as achievements ask for it. */
interface Standing {
  streak: number;
  xp: number;
  completed: Map<QuestType, number>;
  /** Logs of this month so far. */
  loggedInMonth: number;
  /** Days in a row, up to this one, on which she answered for her pill. */
  pillDays: number;
  isTrifecta: boolean;
}

// Levels last: another achievement of the same day may lift her to the next one.
const ACHIEVEMENTS = [...ACHIEVEMENT_DEFINITIONS].sort(
  (a, b) => Number(a.check.kind === 'level') - Number(b.check.kind === 'level'),
);

export function historyOf(diary: Diary): History {
  const days = diary.activeDays;
  const streaks = streaksOn(days);
  const counts = countsOn(diary);
  const xpOfDay = new Map<string, number>();
  const unlockedOn = new Map<string, string>();
  const completed = new Map<QuestType, number>();
  let xp = 0;

  days.forEach((day, index) => {
    const streak = streaks[index]!.length;
    const done = questsOfDay(diary, day, streak).filter((quest) => quest.completed);
    const xpBefore = xp;
    xp += done.reduce((sum, { xpAwarded }) => sum + xpAwarded, 0);
    const doneTypes = new Set(done.map(({ type }) => type));
    for (const type of doneTypes) completed.set(type, (completed.get(type) ?? 0) + 1);

    const standing = {
      streak,
      completed,
      ...counts[index]!,
      isTrifecta: HEALTH_QUEST_TYPES.every((type) => doneTypes.has(type)),
    };
    for (const { type, xp: reward, check } of ACHIEVEMENTS) {
      if (unlockedOn.has(type) || !isMet(check, { xp, ...standing })) continue;
      unlockedOn.set(type, day);
      xp += reward;
    }
    xpOfDay.set(day, xp - xpBefore);
  });

  const last = streaks.at(-1);
  return {
    streak: last ? streakUntil(last, days.at(-1)!, diary.today) : { length: 0, freezesUsed: 0 },
    bestStreak: Math.max(0, ...streaks.map(({ length }) => length)),
    xpOfDay,
    xp,
    unlockedOn,
  };
}

function isMet(check: AchievementCheck, standing: Standing): boolean {
  switch (check.kind) {
    case 'streak':
      return standing.streak >= check.value;
    case 'level':
      return calculateLevel({ xp: standing.xp }) >= check.value;
    case 'quest_count':
      return (standing.completed.get(asked(check.questType)) ?? 0) >= check.value;
    case 'logging_days':
      return standing.loggedInMonth >= check.value;
    case 'contraception_streak':
      return standing.pillDays >= check.value;
    case 'passive_trifecta':
      return standing.isTrifecta;
  }
}

/** Both water quests count the same glasses, and only one of them is ever given. */
const asked = (type: QuestType) => (type === QuestType.WATER ? QuestType.DRINK_WATER : type);

/** What each active day adds to, or begins anew. */
function countsOn({ activeDays, logs }: Diary): Pick<Standing, 'loggedInMonth' | 'pillDays'>[] {
  let loggedInMonth = 0;
  let pillDays = 0;
  return activeDays.map((day, index) => {
    const dayBefore = activeDays[index - 1] ?? '';
    const log = logs.get(day);
    if (dayBefore.slice(0, 7) !== day.slice(0, 7)) loggedInMonth = 0;
    if (dayBefore !== addToDay(day, -1) || !log?.contraceptionIntake) pillDays = 0;
    if (log) loggedInMonth += 1;
    if (log?.contraceptionIntake) pillDays += 1;
    return { loggedInMonth, pillDays };
  });
}
