import { ApiProvider } from '@ambrel/api-client';
import { renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { useAiAvailable } from './useAiAvailable';

const service = startLocalService();

it.each([
  ['she has agreed', 200, true],
  ['the service does not say', 404, false],
])('knows nothing while it asks, and then that %s', async (_answer, status, isAvailable) => {
  await signIn('tracking@example.com');
  if (status !== 200) service.test.fail({ method: 'GET', path: '/gdpr/ai-consent/status', status });

  const { result } = renderHook(useAiAvailable, { wrapper: ApiProvider });
  expect(result.current).toBeUndefined();
  await waitFor(() => expect(result.current).toBe(isAvailable));
});
