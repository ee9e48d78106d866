import { apiClient, type Leaderboard } from '@ambrel/api-client';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it("goes on for everyone when someone's diary begins long ago", async () => {
  await signIn('tracking@example.com');
  await apiClient.put('/daily-logs/2019-12-30', { notes: 'from an old diary' });
  await signIn('period@example.com');
  const params = { period: 'alltime' };
  const { data } = await apiClient.get<Leaderboard>('/gamification/leaderboard', { params });
  expect(data.entries.map(({ rank }) => rank)).toEqual([1, 2, 3, 4]);
});
