/*
 * Checks the streak rules on plain dates first, and then through the API that days before she
 * joined don't count.
 */
import { apiClient, type GamificationProgress } from '@ambrel/api-client';

import { signIn, startLocalService } from '@/testing/localService';
import { changeAccount, findAccountByEmail } from '../accounts/accounts';
import { lastDayOfStories } from '../seeds/storyDays';
import { streakUntil, streaksOn } from './streaks';

const service = startLocalService();

// In the third case the gap before 03-03 uses up the freeze, so the gap before 03-06 would need a
// second one: the streak begins anew at 1, with its freeze back.
it.each([
  ['grows day by day', ['03-01', '03-02', '03-03'], 3, 0],
  ['survives one day without a log', ['03-01', '03-03'], 2, 1],
  ['has a single freeze', ['03-01', '03-03', '03-04', '03-06'], 1, 0],
  ['ends after two days without a log', ['03-01', '03-02', '03-05'], 1, 0],
])('a streak %s', (_rule, days, length, freezesUsed) => {
  const dates = days.map((day) => `2024-${day}`);
  expect(streaksOn(dates).at(-1)).toEqual({ length, freezesUsed });
});

it('lives until the day after is over, with a freeze one day longer', () => {
  const streak = { length: 5, freezesUsed: 0 };
  const lengthOn = (day: string) => streakUntil(streak, '2024-03-05', day).length;
  // On 03-07 one day has been missed and the freeze covers it; on 03-08 it is two.
  expect(['2024-03-05', '2024-03-06', '2024-03-07', '2024-03-08'].map(lengthOn)).toEqual([5, 5, 5, 0]);
});

it('praises nobody on her first day for the period that she remembered', async () => {
  await signIn('period@example.com');
  const { id } = findAccountByEmail(service, 'period@example.com')!;
  // Moves her joining to now, which shuts the earlier days out of the streak and leaves only the
  // log below.
  changeAccount(service, id, { createdAt: service.now().toISOString() });
  await apiClient.put(`/daily-logs/${lastDayOfStories(service)}`, { stressLevel: 2 });
  expect((await apiClient.get<GamificationProgress>('/gamification/progress')).data.streak).toBe(1);
});
