/*
 * Tests the HTTP client against the local service: the renewal of an access token, answers that
 * outlive their session, and answers that aren't the service's own. `configure` puts mocks in
 * place of the renewal and of the handler for a lost session, while the token stays in the auth
 * store, where the tests swap it to provoke a refusal. The last test goes through the hooks
 * instead and follows a saved day into the current cycle.
 */
import {
  apiClient,
  configureAuth,
  ensureAuthSession,
  ensureAuthToken,
  RefreshOutcome,
  useCurrentCycle,
  useUpsertDailyLog,
  ApiProvider,
  type RefreshResult,
} from '@ambrel/api-client';
import { BleedingIntensity, flowOf, formatDate } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { upload } from './upload';

const service = startLocalService();

/**
 * The token is read from the store at each call, so a test changes it by setting it there. A
 * `refresh` after which requests are to be repeated has to store the new token itself.
 */
function configure(refresh: () => Promise<RefreshResult>) {
  const refreshSession = jest.fn(refresh);
  const onAuthFailure = jest.fn();
  configureAuth({ getToken: () => useAuthStore.getState().accessToken, refreshSession, onAuthFailure });
  return { refreshSession, onAuthFailure };
}

/**
 * An outright refusal, which ends the session. A renewal that throws or takes too long doesn't.
 */
const refused = async () => ({ outcome: RefreshOutcome.REJECTED });

describe('an access token that has run out', () => {
  it('is renewed once for all waiting requests, which are then sent again', async () => {
    const { refreshSession } = configure(async () => {
      await signIn('tracking@example.com');
      return { outcome: RefreshOutcome.SUCCESS, accessToken: useAuthStore.getState().accessToken! };
    });

    const answers = await Promise.all([1, 2, 3].map(() => apiClient.get('/auth/me')));

    expect(answers.map(({ data }) => data.displayName)).toEqual(['Mia', 'Mia', 'Mia']);
    expect(refreshSession).toHaveBeenCalledTimes(1);
  });

  it('is not renewed again for a refusal that arrives after the renewal', async () => {
    await signIn('tracking@example.com');
    const renewed = useAuthStore.getState().accessToken!;
    const { refreshSession } = configure(async () => {
      useAuthStore.getState().setAccessToken(renewed);
      return { outcome: RefreshOutcome.SUCCESS, accessToken: renewed };
    });

    useAuthStore.getState().setAccessToken('run out');
    // The 401 for /cycles is held back until `refuse` is called.
    const refuse = service.test.hold({ method: 'GET', path: '/cycles', status: 401 });
    // Both requests leave with "run out". The first is refused, renews the token and is answered;
    // only then does the refusal of /cycles arrive. Its header still says "run out" while the
    // store has the renewed token, so it is just sent again.
    await Promise.all([apiClient.get('/auth/me').then(refuse), apiClient.get('/cycles')]);
    expect(refreshSession).toHaveBeenCalledTimes(1);
  });

  it('is renewed by an answer that comes late, without a second renewal', async () => {
    jest.useFakeTimers();
    const late: RefreshResult = { outcome: RefreshOutcome.SUCCESS, accessToken: 'late' };
    const { refreshSession } = configure(
      () => new Promise((resolve) => setTimeout(() => resolve(late), 15_000)),
    );

    const impatient = ensureAuthSession();
    // The renewal takes 15 seconds. After 10 the caller has been given up on with TRANSIENT, but
    // the renewal itself goes on.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await impatient).toEqual({ outcome: RefreshOutcome.TRANSIENT });

    // This call joins the renewal under way, which ends 5 seconds later, at 15 in all. A renewal
    // of its own would need 15 more.
    const next = ensureAuthSession();
    await jest.advanceTimersByTimeAsync(5000);
    expect(await next).toEqual(late);
    expect(refreshSession).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  });

  it('ends the session once when the renewal is refused, and again only after a new sign-in', async () => {
    const { onAuthFailure } = configure(refused);

    await expect(apiClient.get('/auth/me')).rejects.toMatchObject({ response: { status: 401 } });
    // The second request fails like the first, but the end of the session has been reported
    // already.
    await expect(apiClient.get('/auth/me')).rejects.toThrow();
    expect(onAuthFailure).toHaveBeenCalledTimes(1);

    await signIn('tracking@example.com');
    useAuthStore.getState().setAccessToken('run out');
    await expect(apiClient.get('/auth/me')).rejects.toThrow();
    expect(onAuthFailure).toHaveBeenCalledTimes(2);
  });

  it('does not end the session when the renewal fails for another reason', async () => {
    const { onAuthFailure } = configure(() => Promise.reject(new Error('offline')));

    // The caller gets the 401 of its own request, not the "offline" of the renewal.
    await expect(apiClient.get('/auth/me')).rejects.toMatchObject({ response: { status: 401 } });
    await expect(ensureAuthToken()).resolves.toBeNull();
    expect(onAuthFailure).not.toHaveBeenCalled();
  });
});

it('says in which time zone she is: her day may be another one than that of the service', async () => {
  await signIn('tracking@example.com');
  expect(service.test.requests.at(-1)?.headers['x-timezone']).toBe(process.env.TZ);
});

it('drops the answer when the session that asked has ended meanwhile', async () => {
  configure(refused);
  await signIn('tracking@example.com');
  service.test.fail({ method: 'GET', path: '/cycles/current', delayMs: 50 });

  // The request gets its session number at once, before the next line runs, and so belongs to the
  // session that ends there.
  const late = apiClient.get('/cycles/current');
  useAuthStore.getState().clearAuth();
  await signIn('period@example.com');

  await expect(late).rejects.toThrow('The session has ended.');
});

// The rows differ in how a foreign answer is recognised: by its content type where a
// `responseType` is set, otherwise by a body that is text instead of parsed JSON.
it.each([
  ['her cycles', () => apiClient.get('/cycles')],
  ['a save', () => apiClient.put(`/daily-logs/${formatDate(new Date())}`, { notes: 'tired' })],
  ['a picture', () => upload({ url: '/pregnancy/bump-photos/upload', fields: { week: '24' } })],
  ['a report', () => apiClient.get('/reports/cycle-summary', { responseType: 'blob' })],
  ['speech', () => apiClient.post('/ai/smart-log/tts', { text: 'Hi' }, { responseType: 'arraybuffer' })],
])('takes the web page of a proxy neither for %s nor for a refusal', async (_what, send) => {
  await signIn('longtime@example.com');
  // With 200 the page could pass for a success, with 403 for a refusal. Both must come out as 502.
  for (const status of [200, 403]) {
    for (const method of ['GET', 'POST', 'PUT'])
      service.test.fail({ method, path: '*', webPage: true, status });
    const failure = { message: 'Something went wrong', response: { status: 502 } };
    await expect(send()).rejects.toMatchObject(failure);
    // Otherwise the faults for 200 would still stand when the round for 403 begins.
    service.test.faults = [];
  }
});

it('shows a saved period start in the current cycle', async () => {
  await signIn('fresh@example.com');
  const today = formatDate(new Date());
  const { result } = renderHook(() => ({ cycle: useCurrentCycle(), save: useUpsertDailyLog() }), {
    wrapper: ApiProvider,
  });
  // Null is the service's answer that there is no cycle; while it loads, the data is undefined.
  await waitFor(() => expect(result.current.cycle.data).toBeNull());

  act(() => {
    result.current.save.mutate({ date: today, ...flowOf(BleedingIntensity.LIGHT, true) });
  });

  // Nothing here asks for the cycle again: the save has to bring that about.
  await waitFor(() => expect(result.current.cycle.data).toMatchObject({ startDate: today }));
});
