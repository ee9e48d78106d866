import { apiClient } from '@ambrel/api-client';
import { waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';

import { secureStore } from '@/platform/secureStore';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { showPushOfTask } from './showPush';
import { useNotificationBadge } from './useNotificationBadge';

startLocalService();
afterEach(() => jest.restoreAllMocks());

// As the phone hands them over: the service's data is one text.
const aPush = (data: object, notification: object | null = null) => ({
  messageId: '0:17',
  notification,
  data: { dataString: JSON.stringify(data) },
});
const QUESTION = { title: 'Has your period started?', category: 'period_check', type: 'PERIOD_CHECK' };

it.each([
  ['one that brings data only', aPush(QUESTION), 'hers', ['period_check']],
  ['one that the phone shows by itself', aPush(QUESTION, { title: 'Shown' }), 'hers', []],
  ['one that says nothing', aPush({ type: 'SYSTEM' }), 'hers', []],
  ['one that comes after she has signed out', aPush(QUESTION), null, []],
])('shows a push with its buttons: %s', async (_what, push, token, categories) => {
  jest.spyOn(secureStore, 'get').mockResolvedValue(token);
  const schedule = jest.spyOn(Notifications, 'scheduleNotificationAsync');
  await showPushOfTask(push);
  expect(schedule.mock.calls.map(([{ content }]) => content.categoryIdentifier)).toEqual(categories);
});

it('leaves a reminder where it is that she has not answered, though she has read all others', async () => {
  let shown = ['pill reminder'];
  const setBadge = jest.spyOn(Notifications, 'setBadgeCountAsync').mockImplementation(async (count) => {
    if (count === 0) shown = []; // as Android's half of the library has it
    return true;
  });
  jest.spyOn(Notifications, 'getPresentedNotificationsAsync').mockImplementation(async () => shown as never);
  const Badge = () => {
    useNotificationBadge();
    return null;
  };
  await signIn('tracking@example.com');
  await apiClient.post('/notifications/read-all');
  renderApp(<Badge />);
  await waitFor(() => expect(setBadge).toHaveBeenCalled());
  expect(shown).toEqual(['pill reminder']);
});
