import { apiClient } from '@ambrel/api-client';
import { t } from '@ambrel/domain';
import { waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';

import { PRESS_TASK } from '@/platform/pushNotificationData';
import { leave } from '@/session';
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

const tokens = () =>
  service.test.requests
    .filter(({ path }) => path === '/auth/push-token')
    .map(({ body }) => (body as { pushToken: string }).pushToken);

it('tells the service how to reach this phone, once she allows it, and the phone who answers her presses', async () => {
  const register = jest.spyOn(Notifications, 'registerTaskAsync');
  const granted = { granted: true } as Notifications.NotificationPermissionsStatus;
  jest.spyOn(Notifications, 'requestPermissionsAsync').mockResolvedValue(granted);
  await signIn('tracking@example.com');
  renderApp(<SignedInArea />);

  await waitFor(() => expect(tokens()).toEqual([expect.stringMatching(/^token of /)]));
  expect(register).toHaveBeenCalledWith(PRESS_TASK);
});

it('keeps her address at each start, and leaves it to nobody who signs in next', async () => {
  const granted = { granted: true } as Notifications.NotificationPermissionsStatus;
  jest.spyOn(Notifications, 'getPermissionsAsync').mockResolvedValue(granted);
  const start = async () => {
    const count = tokens().length;
    renderApp(<SignedInArea />).unmount();
    await waitFor(() => expect(tokens()).toHaveLength(count + 1));
    return tokens().at(-1);
  };
  await signIn('tracking@example.com');
  const hers = await start();
  expect(await start()).toBe(hers);

  await leave();
  await signIn('fresh@example.com');
  expect(await start()).not.toBe(hers);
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
