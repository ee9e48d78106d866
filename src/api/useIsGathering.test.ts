import { act, renderHook } from '@testing-library/react-native';
import type { UseQueryResult } from '@tanstack/react-query';

import { useIsGathering } from './useIsGathering';

const LOADING = { isLoading: true, failureCount: 0 } as UseQueryResult;
const TRYING_AGAIN = { isLoading: true, failureCount: 1 } as UseQueryResult;
const LOADED = { isLoading: false, failureCount: 0 } as UseQueryResult;

const startGathering = () =>
  renderHook((queries: UseQueryResult[]) => useIsGathering(queries), { initialProps: [LOADED, LOADING] });

it.each([
  ['arrived', LOADED],
  ['failed', TRYING_AGAIN],
])('is over for good once the last record has %s', (_how, last) => {
  const { result, rerender } = startGathering();
  expect(result.current).toBe(true);
  rerender([LOADED, last]);
  expect(result.current).toBe(false);
  rerender([LOADED, LOADING]);
  expect(result.current).toBe(false);
});

it('leaves behind what is late', () => {
  jest.useFakeTimers();
  const { result } = startGathering();
  act(() => jest.advanceTimersByTime(3000));
  expect(result.current).toBe(false);
  jest.useRealTimers();
});
