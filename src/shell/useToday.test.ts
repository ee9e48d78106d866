/*
 * Moves a fake clock across midnight and checks that the day, and the cached answers that depend
 * on it, follow. The second test seeds the same queryClient that the hook refreshes.
 */
import { ApiProvider, queryClient } from '@ambrel/api-client';
import { act, renderHook } from '@testing-library/react-native';

import { useNewDay } from './useNewDay';
import { useToday } from './useToday';

afterEach(() => jest.useRealTimers());

it('becomes the next day at midnight, night after night', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 9, 23, 59) });
  const { result } = renderHook(useToday);
  expect(result.current).toBe('2024-03-09');

  act(() => jest.advanceTimersByTime(2 * 60_000));
  expect(result.current).toBe('2024-03-10'); // the day on which America's clocks change

  // Where the clocks change this day has 23 hours, so the clock ends at 01:01 instead of 00:01.
  // Either way the timer that the first ring set has rung.
  act(() => jest.advanceTimersByTime(24 * 60 * 60_000));
  expect(result.current).toBe('2024-03-11');
});

it('leaves no insight and no quest of yesterday to the new day', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 9, 23, 59) });
  // The articles don't depend on the day: they show that not everything is refreshed.
  const keys = [['ai', 'insights', 'latest'], ['gamification', 'quests'], ['articles']];
  const areStale = () => keys.map((key) => queryClient.getQueryState(key)?.isInvalidated);
  for (const key of keys) queryClient.setQueryData(key, 'of the 9th');
  renderHook(useNewDay, { wrapper: ApiProvider });
  expect(areStale()).toEqual([false, false, false]);

  act(() => jest.advanceTimersByTime(2 * 60_000));
  expect(areStale()).toEqual([true, true, false]);
});
