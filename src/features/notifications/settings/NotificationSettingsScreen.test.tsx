import { apiClient } from '@ambrel/api-client';
import { NotificationType } from '@ambrel/domain';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { NotificationSettingsScreen } from './NotificationSettingsScreen';

const service = startLocalService();

it('leaves muted what she mutes on her tablet while she switches off something else', async () => {
  await signIn('tracking@example.com');
  renderApp(<NotificationSettingsScreen />);
  const switches = ['Email', 'Push'].map((channel) => screen.findByLabelText(`System updates, ${channel}`));
  const [email, push] = await Promise.all(switches);
  const onTablet = { mutedPushTypes: [NotificationType.LOG_REMINDER] };
  await apiClient.patch('/preferences', onTablet);
  service.test.requests = [];

  fireEvent(email!, 'valueChange');
  fireEvent(push!, 'valueChange');
  await waitFor(() => expect(service.test.requests.map(({ method }) => method)).toEqual(['GET', 'PATCH']));
  expect((await apiClient.get('/preferences')).data).toMatchObject({
    mutedEmailTypes: ['SYSTEM'],
    mutedPushTypes: ['LOG_REMINDER', 'SYSTEM'],
    mutedTypes: ['SYSTEM'],
  });
});
