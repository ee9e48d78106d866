/*
 * Plays a kick session and a contraction session through the hooks against a locally started
 * service. Both tests start a session, record into it and end it, with the service's clock moved
 * forward in between so that hours or minutes pass at once. The id that the service gave at the
 * start is what the later calls need.
 */
import {
  ApiProvider,
  apiClient,
  useActiveContractionSession,
  useActiveKickSession,
  useEndContractionSession,
  useEndKickSession,
  useKickSessions,
  useRecordKick,
  useStartContraction,
  useStartContractionSession,
  useStartKickSession,
  type ContractionSession,
} from '@ambrel/api-client';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();
const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;
const MINUTE = 60_000;

it('counts kicks until the time is up, whenever the phone gets to say so', async () => {
  await signIn('pregnant@example.com');
  const counter = render(() => ({
    session: useActiveKickSession(),
    past: useKickSessions(),
    start: useStartKickSession(),
    kick: useRecordKick(),
    end: useEndKickSession(),
  }));
  await waitFor(() => expect(counter.current.session.data).toBeNull());
  await waitFor(() => expect(counter.current.past.data).toBeDefined());

  await act(() => counter.current.start.mutateAsync());
  await waitFor(() => expect(counter.current.session.data).toMatchObject({ kickCount: 0, targetCount: 10 }));
  const { id, startedAt, targetMinutes } = counter.current.session.data!;
  // Three taps at once. The hook sends them in turn, and none may get lost on the way to 3.
  await act(() => Promise.all([1, 2, 3].map(() => counter.current.kick.mutateAsync(id))));
  await waitFor(() => expect(counter.current.session.data?.kickCount).toBe(3));

  // Ten hours, in milliseconds: far beyond the session's target time, as if the phone had been
  // off.
  service.test.clockOffset = 10 * 60 * MINUTE;
  await signIn('pregnant@example.com'); // her token has run out meanwhile
  // Ends the session twice. `Promise.all` rejects if either call does, so ending it again must
  // succeed too.
  await act(() => Promise.all([1, 2].map(() => counter.current.end.mutateAsync(id))));
  await waitFor(() => expect(counter.current.session.data).toBeNull());
  await waitFor(() => expect(counter.current.past.data?.[0]).toMatchObject({ id, completed: false }));
  const endedAt = Date.parse(counter.current.past.data![0]!.endedAt!);
  // The end is the start plus the target time, not the moment of the call: with 120 minutes, two
  // hours after the start and not ten. Three kicks of 10 leave `completed` false.
  expect(endedAt - Date.parse(startedAt)).toBe(targetMinutes * MINUTE);
  await act(() =>
    expect(counter.current.kick.mutateAsync(id)).rejects.toMatchObject({ response: { status: 409 } }),
  );
});

it('times one contraction at a time, and stops the last one with its session', async () => {
  await signIn('pregnant@example.com');
  const timer = render(() => ({
    session: useActiveContractionSession(),
    begin: useStartContractionSession(),
    start: useStartContraction(),
    end: useEndContractionSession(),
  }));
  const { id } = await act(() => timer.current.begin.mutateAsync());
  await act(() => timer.current.start.mutateAsync(id));
  // A second start while the first contraction lasts must neither fail nor add another, so the
  // list stays at one.
  await act(() => timer.current.start.mutateAsync(id));
  await waitFor(() => expect(timer.current.session.data?.contractions).toHaveLength(1));

  service.test.clockOffset = MINUTE;
  // Nobody has stopped the contraction. That it has a duration afterwards shows that the end of
  // the session closed it.
  await act(() => timer.current.end.mutateAsync(id));
  const { data } = await apiClient.get<ContractionSession[]>('/pregnancy/contractions/sessions');
  const { durationSeconds } = data[0]!.contractions[0]!;
  // One minute of moved clock gives at least 60 seconds; the room up to 90 is for the time that
  // the test itself takes.
  expect(durationSeconds).toBeGreaterThanOrEqual(60);
  expect(durationSeconds).toBeLessThan(90);
});
