import { apiClient } from '@ambrel/api-client';
import { formatDate } from '@ambrel/domain';
import * as TaskManager from 'expo-task-manager';

import { PRESS_TASK } from '@/platform/pushNotificationData';
import { secureStore } from '@/platform/secureStore';
import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();

it('answers a press on a button while the app is closed', async () => {
  const define = jest.spyOn(TaskManager, 'defineTask').mockImplementation(() => {});
  jest.requireActual('./backgroundTasks');
  const run = define.mock.calls.find(([name]) => name === PRESS_TASK)![1];

  await signIn('period@example.com');
  const { data } = await apiClient.post('/auth/login', {
    email: 'period@example.com',
    password: 'ambrel-demo',
  });
  jest.spyOn(secureStore, 'get').mockResolvedValue(data.tokens.refreshToken);
  const content = { categoryIdentifier: 'period_ongoing_check', dataString: '{}' };
  const notification = { date: Date.now(), request: { identifier: 'closed', content } };
  await run({ data: { actionIdentifier: 'YES', notification } } as never);
  expect(service.test.requests.at(-1)).toMatchObject({
    path: '/daily-logs/quick-log',
    body: { action: 'period_ongoing', value: 'YES', date: formatDate(new Date()) },
  });
});
