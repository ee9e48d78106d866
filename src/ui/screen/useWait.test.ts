import { act, renderHook } from '@testing-library/react-native';

import { useWait } from './useWait';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['once it has come', false, 100],
  ['after two seconds', true, 2000],
])('waits no longer %s, and never again', (_when, isMissing, ms) => {
  const { result, rerender } = renderHook(useWait, { initialProps: true });
  expect(result.current).toBe(true);
  rerender(isMissing);
  act(() => jest.advanceTimersByTime(ms));
  expect(result.current).toBe(false);
  rerender(true);
  expect(result.current).toBe(false);
});
