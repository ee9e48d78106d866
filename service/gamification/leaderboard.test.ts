/*
 * Asks for the leaderboard through the API of a local service, to check who is on it and that the
 * ranks are complete.
 */
import { apiClient, type Leaderboard } from '@ambrel/api-client';
import { FeatureKey } from '@ambrel/domain';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it("goes on for everyone when someone's diary begins long ago", async () => {
  await signIn('tracking@example.com');
  // Two days before the date that the wellness quests are counted from, where the distance in days
  // turns negative.
  await apiClient.put('/daily-logs/2019-12-30', { notes: 'from an old diary' });
  await signIn('period@example.com');
  const params = { period: 'alltime' };
  const { data } = await apiClient.get<Leaderboard>('/gamification/leaderboard', { params });
  expect(data.entries.map(({ rank }) => rank)).toEqual([1, 2, 3, 4]);
});

it('names nobody who has switched the game off', async () => {
  const params = { period: 'alltime' };
  const names = async () => {
    const { data } = await apiClient.get<Leaderboard>('/gamification/leaderboard', { params });
    return data.entries.map(({ displayName }) => displayName);
  };
  await signIn('tracking@example.com');
  // Seen here first, so that her absence below can only come from the switch.
  expect(await names()).toContain('Mia');
  await apiClient.patch('/preferences', { disabledFeatures: [FeatureKey.GAMIFICATION] });
  expect(await names()).not.toContain('Mia');
});
