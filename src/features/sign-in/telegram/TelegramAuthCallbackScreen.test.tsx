import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { telegramLoginPage } from '@/platform/telegramLoginPage';
import { currentUser, useAuthStore } from '@/session';
import { startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { signatureOf } from '../../../../service/accounts/telegram';
import { beginLogin } from './ownLogin';
import { TelegramAuthCallbackScreen } from './TelegramAuthCallbackScreen';
import { TelegramCompleteScreen } from './TelegramCompleteScreen';

const service = startLocalService();
const logins = () => service.test.requests.filter(({ path }) => path === '/auth/oauth/telegram');

const openPage = jest.spyOn(telegramLoginPage, 'open').mockResolvedValue();
async function begin(): Promise<string> {
  await beginLogin();
  return openPage.mock.lastCall![0];
}

/** What Telegram sends Ada back with. Whoever has a Telegram account can have such a link made. */
function genuineLogin(state: string, secondsAgo: number): Record<string, string> {
  const login = { id: 42, first_name: 'Ada', auth_date: Math.floor(Date.now() / 1000) - secondsAgo };
  const hash = signatureOf(login, service.options.telegramBotSecret!);
  return { ...login, id: '42', auth_date: String(login.auth_date), hash, state };
}

beforeEach(() => useAuthStore.getState().setLoading(false));

it('signs her in where she has begun it, and into nobody else’s account by a link that she was sent', async () => {
  const state = await begin();
  const sent = new URLSearchParams(genuineLogin('of a stranger', 60));
  const { getPathname } = renderApp(<TelegramAuthCallbackScreen />, `/?${sent}`);
  expect(await screen.findByText('Login failed')).toBeOnTheScreen();
  expect(logins()).toEqual([]);

  act(() => router.setParams(genuineLogin(state, 0))); // she comes back from Telegram with her own
  await waitFor(() => expect(getPathname()).toBe('/(auth)/telegram-complete'));
  expect(currentUser()).toMatchObject({ displayName: 'Ada' });
});

it('waits for the last user to be restored, and then sends what Telegram signed', async () => {
  useAuthStore.getState().setLoading(true);
  const fields = 'id=42&first_name=Ada&last_name=&auth_date=1700000000&hash=forged';
  renderApp(<TelegramAuthCallbackScreen />, `/?${fields}&state=${await begin()}`);
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(logins()).toEqual([]);

  act(() => useAuthStore.getState().setLoading(false));
  expect(await screen.findByText('This Telegram login is not valid')).toBeOnTheScreen();
  expect(logins().map(({ body }) => body)).toEqual([
    { id: 42, first_name: 'Ada', auth_date: 1700000000, hash: 'forged' },
  ]);
});

it('sends nothing for a link that lacks its signature', async () => {
  renderApp(<TelegramAuthCallbackScreen />, '/?id=42');
  expect(await screen.findByText('Missing Telegram authentication data')).toBeOnTheScreen();
  expect(logins()).toEqual([]);
});

it('asks nobody for her password under the Telegram name of someone else', async () => {
  const { getPathname } = renderApp(<TelegramCompleteScreen />, '/?telegramId=42&firstName=Eve');
  await waitFor(() => expect(getPathname()).toBe('/(app)/(tabs)/today'));
});
