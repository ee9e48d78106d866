/*
 * Sends a sign-in and a request that fails through the client, then checks that both are logged
 * and that passwords and tokens are masked.
 */
import { apiClient, configureDebugLogger, useDebugLogStore } from '@ambrel/api-client';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it('logs an exchange without the secrets in it', async () => {
  configureDebugLogger(useDebugLogStore.getState().addLog);
  await signIn('tracking@example.com');
  await expect(apiClient.get('/nowhere')).rejects.toThrow();

  // The latest entry comes first, so the failed request stands before the sign-in.
  const [failed, login] = useDebugLogStore.getState().logs;
  expect(failed).toMatchObject({ method: 'GET', url: '/nowhere', status: 404, error: expect.any(String) });
  expect(login).toMatchObject({
    requestBody: '{"email":"tracking@example.com","password":"***"}',
    responseBody: expect.stringContaining('"accessToken":"***","refreshToken":"***"'),
  });
});
