import { apiClient, RefreshOutcome, type AuthResult } from '@ambrel/api-client';

import { secureStore } from '@/platform/secureStore';
import { startLocalService } from '@/testing/localService';
import { DEMO_PASSWORD } from '../../service/seeds/demoAccounts';
import { authStorage } from './authStorage';
import { performSessionRefresh } from './refreshSession';

const service = startLocalService();
afterEach(() => jest.restoreAllMocks());

it('a renewal that ends after the next person has signed in touches nothing of hers', async () => {
  let stored: string | null = null;
  jest.spyOn(secureStore, 'get').mockImplementation(async () => stored);
  jest.spyOn(secureStore, 'set').mockImplementation(async (_key, token) => void (stored = token));
  const { data } = await apiClient.post<AuthResult>('/auth/login', {
    email: 'tracking@example.com',
    password: DEMO_PASSWORD,
  });
  await authStorage.persistLoginRefreshToken(data.tokens.refreshToken, data.user.id);

  const renew = service.test.hold({ method: 'POST', path: '/auth/refresh' });
  const setAccessToken = jest.fn();
  const renewal = performSessionRefresh({
    getStoredToken: authStorage.getRefreshToken,
    persistToken: authStorage.setRefreshToken,
    setAccessToken,
  });
  await authStorage.persistLoginRefreshToken('of the next', 'the next');
  renew();

  expect(await renewal).toEqual({ outcome: RefreshOutcome.TRANSIENT });
  expect(stored).toBe('of the next');
  expect(setAccessToken).not.toHaveBeenCalled();
});

it.each([
  ['a web page', { webPage: true }],
  ['a web page that refuses', { webPage: true, status: 403 }],
  ['something without tokens', { status: 200 }],
])('%s in place of new tokens neither ends her session nor is kept as one', async (_what, fault) => {
  service.test.fail({ method: 'POST', path: '/auth/refresh', ...fault });
  const device = {
    getStoredToken: async () => ({ token: 'hers', readFailed: false }),
    persistToken: jest.fn(),
    setAccessToken: jest.fn(),
  };
  expect(await performSessionRefresh(device)).toEqual({ outcome: RefreshOutcome.TRANSIENT });
  expect(device.persistToken).not.toHaveBeenCalled();
  expect(device.setAccessToken).not.toHaveBeenCalled();
});
