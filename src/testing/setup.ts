import 'react-native-gesture-handler/jestSetup';

import { queryClient } from '@ambrel/api-client';
import { cleanup } from '@testing-library/react-native';
import { setUpTests as setUpReanimated } from 'react-native-reanimated';

import { useAuthStore } from '@/session';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-device-info', () =>
  jest.requireActual('react-native-device-info/jest/react-native-device-info-mock'),
);
jest.mock('@sentry/react-native', () => ({
  init: () => {},
  wrap: (Root: unknown) => Root,
  setUser: () => {},
  addBreadcrumb: () => {},
  captureException: () => {},
  startSpan: (_span: unknown, run: () => unknown) => run(),
}));

setUpReanimated();

// A failure shows at once instead of after two more tries. What the retries do has a test of its own.
queryClient.setDefaultOptions({
  ...queryClient.getDefaultOptions(),
  queries: { ...queryClient.getDefaultOptions().queries, retryDelay: 1, gcTime: Infinity },
});

afterEach(() => {
  cleanup(); // before the records go, or what is still drawn asks for them again
  useAuthStore.getState().clearAuth();
  queryClient.clear();
});
