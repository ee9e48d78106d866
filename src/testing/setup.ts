import { queryClient } from '@ambrel/api-client';
import { cleanup, configure } from '@testing-library/react-native';
import { setUpTests as setUpReanimated } from 'react-native-reanimated';

import { useAuthStore } from '@/session';
import { listSuite } from './timeZoneWatch';

configure({ asyncUtilTimeout: 15_000 }); // what a test waits for may be slow, but comes

setUpReanimated();

// A failure shows at once instead of after two more tries. What the retries do has a test of its own.
queryClient.setDefaultOptions({
  ...queryClient.getDefaultOptions(),
  queries: { ...queryClient.getDefaultOptions().queries, retryDelay: 1, gcTime: Infinity },
});

afterEach(() => {
  cleanup(); // before the records go, or what is still rendered asks for them again
  useAuthStore.getState().clearAuth();
  queryClient.clear();
});

afterAll(listSuite);
