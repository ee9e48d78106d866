/*
 * Answers the question about a returned period against the local service, once refused and once
 * accepted. Her bleeding ended two days ago, so the cycle has to start on that day and not on the
 * day of the answer. The cached user and today's log are checked afterwards.
 */
import { apiClient, currentUserQuery, queryClient } from '@ambrel/api-client';
import { addToDay, formatDate, UserGoal } from '@ambrel/domain';
import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { TodayContent } from '../TodayContent';

const service = startLocalService();

it('begins her new cycle with the bleeding that she logged, and invents none for today', async () => {
  await signIn('postpartum@example.com');
  const today = formatDate(new Date());
  await apiClient.put(`/daily-logs/${addToDay(today, -1)}`, { bleedingIntensity: null }); // it was over by then
  const { user } = renderApp(<TodayContent />);

  // A refused answer must leave the card in place, because the same button is pressed again below.
  service.test.fail({ method: 'POST', path: '/postpartum/confirm-period-return', status: 500 });
  await user.press(await screen.findByRole('button', { name: 'Yes, start tracking' }));
  expect(await screen.findByText('Error')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'Yes, start tracking' }));
  expect(await screen.findByText(/^Cycle Day 3/)).toBeOnTheScreen();
  expect(queryClient.getQueryData(currentUserQuery.queryKey)?.goal).toBe(UserGoal.TRACKING);
  // The body of the last POST, the one from the second press. A start two days back makes today
  // day 3.
  expect(service.test.requests.filter(({ method }) => method === 'POST').at(-1)?.body).toEqual({
    bleedingDate: addToDay(today, -2),
  });
  expect((await apiClient.get(`/daily-logs/${today}`)).data).toBeNull();
});
