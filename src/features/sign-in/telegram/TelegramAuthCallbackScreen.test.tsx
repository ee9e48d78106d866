import { act, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { useAuthStore } from '@/session';
import { startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { TelegramAuthCallbackScreen } from './TelegramAuthCallbackScreen';

const service = startLocalService();
const logins = () => service.test.requests.filter(({ path }) => path === '/auth/oauth/telegram');

it('waits for the last user to be restored, and then sends what Telegram signed', async () => {
  useAuthStore.getState().setLoading(true);
  renderApp(
    <TelegramAuthCallbackScreen />,
    '/?id=42&first_name=Ada&last_name=&auth_date=1700000000&hash=forged',
  );
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(logins()).toEqual([]);

  act(() => useAuthStore.getState().setLoading(false));
  expect(await screen.findByText('This Telegram login is not valid')).toBeOnTheScreen();
  const login = { id: 42, first_name: 'Ada', auth_date: 1700000000 };
  expect(logins().map(({ body }) => body)).toEqual([{ ...login, hash: 'forged' }]);

  act(() => router.setParams({ hash: 'another' })); // she went back to Telegram and came with a new link
  await waitFor(() => expect(logins()).toHaveLength(2));
  expect(logins()[1]?.body).toEqual({ ...login, hash: 'another' });
});

it('sends nothing for a link that lacks its signature', async () => {
  renderApp(<TelegramAuthCallbackScreen />, '/?id=42');
  expect(await screen.findByText('Missing Telegram authentication data')).toBeOnTheScreen();
  expect(logins()).toEqual([]);
});
