import { apiClient } from '@ambrel/api-client';
import { t } from '@ambrel/domain';
import { waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';

import { PRESS_TASK } from '@/platform/pushNotificationData';
import { endSession } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { usePushNotifications } from './usePushNotifications';

const service = startLocalService();
const CLOSED = { opensAppToForeground: false };
afterEach(() => jest.restoreAllMocks());

const SignedInArea = () => {
  usePushNotifications();
  return null;
};

it('tells the service how to reach this phone, once she allows it, and the phone who answers her presses', async () => {
  const register = jest.spyOn(Notifications, 'registerTaskAsync');
  const granted = { granted: true } as Notifications.NotificationPermissionsStatus;
  jest.spyOn(Notifications, 'requestPermissionsAsync').mockResolvedValue(granted);
  await signIn('tracking@example.com');
  renderApp(<SignedInArea />);

  const upload = { method: 'PATCH', path: '/auth/push-token', body: { pushToken: 'token of this phone' } };
  await waitFor(() => expect(service.test.requests).toContainEqual(expect.objectContaining(upload)));
  expect(register).toHaveBeenCalledWith(PRESS_TASK);
});

it('gives the phone another address once she has signed out, so that the next user gets none of her pushes', async () => {
  let address = 'hers';
  const granted = { granted: true } as Notifications.NotificationPermissionsStatus;
  jest.spyOn(Notifications, 'getPermissionsAsync').mockResolvedValue(granted);
  jest
    .spyOn(Notifications, 'getExpoPushTokenAsync')
    .mockImplementation(async () => ({ type: 'expo', data: address }));
  jest.spyOn(Notifications, 'unregisterForNotificationsAsync').mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 50));
    address = 'new';
  });

  await endSession();
  await signIn('fresh@example.com');
  renderApp(<SignedInArea />);

  const uploads = () => service.test.requests.filter(({ path }) => path === '/auth/push-token');
  await waitFor(() => expect(uploads()).toHaveLength(1));
  expect(uploads()[0]).toHaveProperty('body', { pushToken: 'new' });
});

it('labels the buttons of a notification in her language, also when that changes', async () => {
  const register = jest.spyOn(Notifications, 'setNotificationCategoryAsync');
  await signIn('tracking@example.com');
  await apiClient.patch('/preferences', { locale: 'de' });
  renderApp(<SignedInArea />);

  const labelled = (taken: string) => [
    'pill_reminder',
    [
      expect.objectContaining({
        identifier: 'TAKEN',
        buttonTitle: taken,
        options: expect.objectContaining(CLOSED),
      }),
      expect.objectContaining({ identifier: 'SNOOZE' }),
    ],
  ];
  await waitFor(() => expect(register).toHaveBeenCalledWith(...labelled(t('de', 'push.pillReminder.taken'))));
  expect(register).toHaveBeenCalledWith(...labelled('Taken'));
});
