/*
 * Runs the login screen against a local service and checks what she sees and what is left behind.
 * Each test goes through logIn, then looks for the message and for the absence of a request or a
 * session.
 */
import { screen } from '@testing-library/react-native';

import { secureStore } from '@/platform/secureStore';
import { useAuthStore } from '@/session';
import { startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { DEMO_PASSWORD } from '../../../../service/seeds/demoAccounts';
import { LoginScreen } from './LoginScreen';

const service = startLocalService();
// Takes back the spy on secureStore, so a store that refuses does not reach into another test.
afterEach(() => jest.restoreAllMocks());

/**
 * The defaults are meant to log in, so a test names only what it changes. An empty string leaves
 * the field untouched.
 */
async function logIn({ email = 'tracking@example.com', password = DEMO_PASSWORD } = {}) {
  const { user, getPathname } = renderApp(<LoginScreen />);
  if (email) await user.type(screen.getByLabelText('Email'), email);
  if (password) await user.type(screen.getByLabelText('Password'), password);
  await user.press(screen.getByRole('button', { name: 'Log in' }));
  return { getPathname };
}

it('says under each field what is wrong with it, and sends nothing', async () => {
  // Only the leading space is wrong with this address, so the test also holds that it is not
  // trimmed away.
  await logIn({ email: ' mia@example.com', password: '' });

  expect(await screen.findByText('Invalid email address')).toBeOnTheScreen();
  expect(screen.getByText('Required')).toBeOnTheScreen();
  // Checked after the messages have appeared, when the press has already been dealt with.
  expect(service.test.requests.some(({ path }) => path === '/auth/login')).toBe(false);
});

it('says in words that the password is wrong', async () => {
  await logIn({ password: 'not it' });

  expect(await screen.findByText('Email or password is wrong')).toBeOnTheScreen();
  expect(useAuthStore.getState().isAuthenticated).toBe(false);
});

it('signs nobody in when the phone refuses to keep the token', async () => {
  // The credentials are good here; only keeping the token fails.
  jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('locked'));
  const { getPathname } = await logIn();

  expect(await screen.findByText('Refresh token could not be saved to secure storage')).toBeOnTheScreen();
  expect(useAuthStore.getState().isAuthenticated).toBe(false);
  // Still the path it started on, so the redirect after a login did not run.
  expect(getPathname()).toBe('/');
});
