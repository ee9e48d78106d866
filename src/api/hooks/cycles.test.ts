/*
 * Runs the cycle hooks against a local service to show that one start entered by hand reaches the
 * current cycle, the calendar and the log of its day. All four hooks stay mounted together, so the
 * new values have to replace cached ones. A start in the future comes last, as the refused case.
 */
import {
  ApiProvider,
  useCalendarDays,
  useCreateCycle,
  useCurrentCycle,
  useDailyLog,
} from '@ambrel/api-client';
import { addToDay, formatDate } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

startLocalService();

it('starts a cycle by hand, and everything on screen follows', async () => {
  await signIn('fresh@example.com');
  const today = formatDate(new Date());
  // Day 1 is the start itself: with a start two days ago, yesterday is day 2 and today is day 3,
  // the value awaited below.
  const startDate = addToDay(formatDate(new Date()), -2);
  const { result } = renderHook(
    () => ({
      cycle: useCurrentCycle(),
      calendar: useCalendarDays({ startDate: today, endDate: today }),
      log: useDailyLog(startDate),
      create: useCreateCycle(),
    }),
    { wrapper: ApiProvider },
  );
  // The empty answers have to arrive first. Otherwise the checks after the change could pass on a
  // first fetch, with nothing to replace.
  await waitFor(() => expect(result.current.log.data).toBeNull());
  await waitFor(() => expect(result.current.calendar.data).toMatchObject([{ dayOfCycle: null }]));

  act(() => result.current.create.mutate({ startDate }));

  await waitFor(() => expect(result.current.cycle.data).toMatchObject({ startDate }));
  await waitFor(() => expect(result.current.calendar.data).toMatchObject([{ dayOfCycle: 3 }]));
  await waitFor(() => expect(result.current.log.data).toMatchObject({ isPeriodStart: true }));

  const tomorrow = { startDate: addToDay(formatDate(new Date()), 1) };
  act(() => result.current.create.mutate(tomorrow));
  await waitFor(() => expect(result.current.create.error).toMatchObject({ response: { status: 400 } }));
});
