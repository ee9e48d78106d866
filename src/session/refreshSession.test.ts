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
