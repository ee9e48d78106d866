import { apiClient } from '@ambrel/api-client';
import { waitFor } from '@testing-library/react-native';

import { plainStore } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';
import { signIn, startLocalService } from '@/testing/localService';
import { useAuthStore } from './authStore';
import { connectSession } from './connectSession';

const service = startLocalService();
beforeEach(async () => {
  await signIn('tracking@example.com');
  connectSession();
});
afterEach(() => jest.restoreAllMocks());

it('keeps what she was writing when the service refuses her session meanwhile', async () => {
  jest.spyOn(secureStore, 'get').mockResolvedValue('ended');
  const { userId } = useAuthStore.getState();
  const draft = JSON.stringify({ userId, savedAt: Date.now(), data: 'a heavy head' });
  await plainStore.set('ambrel:log-draft', draft);
  useAuthStore.getState().setAccessToken('run out');
  await expect(apiClient.get('/cycles')).rejects.toMatchObject({ response: { status: 401 } });
  await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(false));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(await plainStore.get('ambrel:log-draft')).toBe(draft);
});

it('sends a request again once, however often it is refused', async () => {
  const { data } = await apiClient.post('/auth/login', {
    email: 'tracking@example.com',
    password: 'ambrel-demo',
  });
  jest.spyOn(secureStore, 'get').mockResolvedValue(data.tokens.refreshToken);
  jest.spyOn(secureStore, 'set').mockResolvedValue();
  service.test.fail({ method: 'GET', path: '/cycles', status: 401, times: 5 });
  await expect(apiClient.get('/cycles')).rejects.toMatchObject({ response: { status: 401 } });
  expect(service.test.requests.filter(({ path }) => path === '/cycles')).toHaveLength(2);
});
