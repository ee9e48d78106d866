import { screen } from '@testing-library/react-native';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { afterDoubleTap, renderApp } from '@/testing/renderApp';
import { AccountSection } from './AccountSection';

const service = startLocalService();
const isSignedIn = () => useAuthStore.getState().isAuthenticated;

beforeEach(() => signIn('tracking@example.com'));

it('keeps her account until she has said so twice and the service has deleted it', async () => {
  const deletions = () => service.test.requests.filter(({ method }) => method === 'DELETE');
  const { user } = renderApp(<AccountSection bare />);
  await user.press(screen.getByText('Delete account'));
  await user.press(await screen.findByText('Delete'));
  await afterDoubleTap();
  await user.press(await screen.findByText('Cancel'));
  expect(deletions()).toEqual([]);

  const answer = service.test.hold({ method: 'DELETE', path: '/users/me', status: 500 });
  await user.press(screen.getByText('Delete account'));
  await user.press(await screen.findByText('Delete'));
  await afterDoubleTap();
  await user.press(await screen.findByText('Confirm Delete'));
  expect(screen.getByText('Log out')).toBeDisabled(); // or the next person's account could be deleted
  answer();
  expect(await screen.findByText('Could not delete account. Try again later.')).toBeOnTheScreen();
  expect(isSignedIn()).toBe(true);
});
