import { formatDate, UserGoal } from '@ambrel/domain';
import { screen } from '@testing-library/react-native';

import { useAuthStore } from '@/session';
import { followProfile } from '@/session/followProfile';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { TodayContent } from '../TodayContent';

const service = startLocalService();

it('brings back her cycle once she says that her period has returned', async () => {
  await signIn('postpartum@example.com');
  const stopFollowing = followProfile();
  const { user } = renderApp(<TodayContent />);

  service.test.fail({ method: 'POST', path: '/postpartum/confirm-period-return', status: 500 });
  await user.press(await screen.findByRole('button', { name: 'Yes, start tracking' }));
  expect(await screen.findByText('Error')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'Yes, start tracking' }));
  expect(await screen.findByText(/^Cycle Day 3/)).toBeOnTheScreen();
  expect(useAuthStore.getState().user?.goal).toBe(UserGoal.TRACKING);
  expect(service.test.requests.filter(({ method }) => method === 'POST').at(-1)?.body).toEqual({
    bleedingDate: formatDate(new Date()),
  });
  stopFollowing();
});
