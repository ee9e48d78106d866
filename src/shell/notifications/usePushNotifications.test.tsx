import { waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { usePushNotifications } from './usePushNotifications';

const service = startLocalService();

const SignedInArea = () => {
  usePushNotifications();
  return null;
};

it('tells the service how to reach this phone, once she allows it', async () => {
  const granted = { granted: true } as Notifications.NotificationPermissionsStatus;
  jest.spyOn(Notifications, 'requestPermissionsAsync').mockResolvedValue(granted);
  await signIn('tracking@example.com');
  renderApp(<SignedInArea />);

  const upload = { method: 'PATCH', path: '/auth/push-token', body: { pushToken: 'token of this phone' } };
  await waitFor(() => expect(service.test.requests).toContainEqual(expect.objectContaining(upload)));
});
