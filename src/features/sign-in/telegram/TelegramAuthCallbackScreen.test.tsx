import { act, screen, waitFor } from '@testing-library/react-native';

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
  await waitFor(() => expect(logins()).toHaveLength(1));
  expect(logins()[0]?.body).toEqual({ id: 42, first_name: 'Ada', auth_date: 1700000000, hash: 'forged' });
});

it('sends nothing for a link that lacks its signature', async () => {
  renderApp(<TelegramAuthCallbackScreen />, '/?id=42');
  expect(await screen.findByText('Missing Telegram authentication data')).toBeOnTheScreen();
  expect(logins()).toEqual([]);
});
