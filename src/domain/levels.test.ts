/*
 * Checks the XP thresholds of the levels and the tiers of the streak bonus.
 */
import { calculateLevel, getStreakBonus, xpForLevel } from '@ambrel/domain';

test('a level begins at its first XP', () => {
  for (let level = 1; level <= 60; level += 1) {
    // Both sides of each threshold count: 399 XP still gives level 1, 400 gives level 2.
    const xp = xpForLevel({ level });
    expect([xp - 1, xp].map((points) => calculateLevel({ xp: points }))).toEqual([level - 1, level]);
  }
});

test.each([
  [6, 0],
  [7, 0.05],
  [30, 0.15],
  [365, 0.3],
])('a streak of %d days earns %d more', (streak, bonus) => {
  expect(getStreakBonus({ streak })).toBe(bonus);
});
