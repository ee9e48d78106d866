import { currentUserQuery, queryClient } from '@ambrel/api-client';
import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { signatureOf } from '../../../../service/accounts/telegram';
import { TelegramAuthCallbackScreen } from './TelegramAuthCallbackScreen';
import { TelegramCompleteScreen } from './TelegramCompleteScreen';

const service = startLocalService();
const signedIn = () => queryClient.getQueryData(currentUserQuery.queryKey);
const logins = () => service.test.requests.filter(({ path }) => path === '/auth/oauth/telegram');

/** What Telegram's widget sends to the app. Whoever has a Telegram account can have such a link made. */
function loginOf(first_name: string, id = 42): Record<string, string> {
  const login = { id, first_name, auth_date: Math.floor(Date.now() / 1000) };
  const hash = signatureOf(login, service.options.telegramBotSecret!);
  return { ...login, id: String(id), auth_date: String(login.auth_date), hash };
}
const open = (fields: Record<string, string>) =>
  renderApp(<TelegramAuthCallbackScreen />, `/?${new URLSearchParams(fields)}`);

beforeEach(() => {
  useAuthStore.getState().clearAuth();
  useAuthStore.getState().setLoading(false);
});

it('signs her in once she has seen whose login it is', async () => {
  const { user, getPathname } = open(loginOf('Ada'));
  expect(screen.getByText('Hi, Ada!')).toBeOnTheScreen();
  expect(logins()).toEqual([]);

  await user.press(screen.getByText('Continue with Telegram'));
  await waitFor(() => expect(getPathname()).toBe('/(app)/(tabs)/today'));
  expect(signedIn()).toMatchObject({ displayName: 'Ada' });
});

it.each([
  ['signed out', undefined, 'Go to login', '/(auth)/login'],
  ['signed in', 'tracking@example.com', 'Go to app', '/(app)/(tabs)/today'],
])('sends nothing for a link that someone else has sent her, %s', async (_state, email, wayOut, path) => {
  if (email) await signIn(email);
  const { user, getPathname } = open(loginOf('Eve'));
  await user.press(screen.getByText(wayOut));
  await waitFor(() => expect(getPathname()).toBe(path));
  expect(logins()).toEqual([]);
});

it('waits for the last user to be restored, and then sends what Telegram signed, once', async () => {
  useAuthStore.getState().setLoading(true);
  const forged = { id: '42', first_name: 'Ada', last_name: '', auth_date: '1700000000', hash: 'forged' };
  const { user } = open(forged);
  expect(screen.queryByText('Hi, Ada!')).toBeNull();

  act(() => useAuthStore.getState().setLoading(false));
  await user.press(screen.getByText('Continue with Telegram'));
  expect(await screen.findByText('This Telegram login is not valid')).toBeOnTheScreen();
  expect(logins().map(({ body }) => body)).toEqual([
    { id: 42, first_name: 'Ada', auth_date: 1700000000, hash: 'forged' },
  ]);

  act(() => router.setParams(loginOf('Ada'))); // she comes back with another
  expect(await screen.findByText('Hi, Ada!')).toBeOnTheScreen();
});

it('sends nothing for a link that lacks its signature', async () => {
  open({ id: '42' });
  expect(await screen.findByText('Missing Telegram authentication data')).toBeOnTheScreen();
  expect(logins()).toEqual([]);
});

it('lets only the account add an address that Telegram has just signed in here', async () => {
  const complete = () => renderApp(<TelegramCompleteScreen />, '/?telegramId=43&firstName=Eve');
  const link = open(loginOf('Ada', 43));
  await link.user.press(screen.getByText('Continue with Telegram'));
  await waitFor(() => expect(link.getPathname()).toBe('/(app)/(tabs)/today'));
  link.unmount();
  const { user, unmount } = complete();
  expect(screen.getByText('Hi, Ada!')).toBeOnTheScreen();
  await user.type(screen.getByLabelText('Email (optional)'), ' ada@example.com ');
  await user.type(screen.getByLabelText('Password'), 'a long password');
  await user.press(screen.getByRole('button', { name: 'Create account' }));
  await waitFor(() => expect(signedIn()).toMatchObject({ email: 'ada@example.com', displayName: 'Ada' }));
  unmount();

  await signIn('tracking@example.com');
  const { getPathname } = complete();
  await waitFor(() => expect(getPathname()).toBe('/(app)/(tabs)/today'));
});
