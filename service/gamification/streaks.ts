import { daysFrom } from '@ambrel/domain';

const FREEZES = 1;

export interface Streak {
  length: number;
  /** A freeze bridges a single day without anything logged. */
  freezesUsed: number;
}

const NONE: Streak = { length: 0, freezesUsed: 0 };

/** The streak as it stood on each of the days, which come in order. */
export function streaksOn(days: string[]): Streak[] {
  return days.reduce<Streak[]>((streaks, day, index) => {
    const before = index === 0 ? NONE : streakUntil(streaks[index - 1]!, days[index - 1]!, day);
    return [...streaks, { ...before, length: before.length + 1 }];
  }, []);
}

/** What is left of a streak on a later day. The day itself may still get its log. */
export function streakUntil(streak: Streak, lastDay: string, day: string): Streak {
  const freezesUsed = streak.freezesUsed + Math.max(daysFrom(lastDay, day) - 1, 0);
  return freezesUsed <= FREEZES ? { ...streak, freezesUsed } : NONE;
}
