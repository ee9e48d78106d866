const XP_PER_SQUARE_LEVEL = 100;

/** A level begins at a hundred times its square: 100, 400, 900 and so on. */
export function xpForLevel({ level }: { level: number }): number {
  return level * level * XP_PER_SQUARE_LEVEL;
}

export function calculateLevel({ xp }: { xp: number }): number {
  return Math.floor(Math.sqrt(xp / XP_PER_SQUARE_LEVEL));
}

export interface StreakBonusTier {
  days: number;
  /** A share of the XP: 0.05 adds 5 %. */
  multiplier: number;
}

export const STREAK_BONUSES: readonly Readonly<StreakBonusTier>[] = [
  { days: 7, multiplier: 0.05 },
  { days: 30, multiplier: 0.15 },
  { days: 100, multiplier: 0.3 },
];

export function getStreakBonus({ streak }: { streak: number }): number {
  return STREAK_BONUSES.filter((tier) => tier.days <= streak).at(-1)?.multiplier ?? 0;
}
