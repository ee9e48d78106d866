import { abandonRequests, RefreshOutcome, type RefreshResult, type User } from '@ambrel/api-client';

import { runRestoreSession, type RestoreCollaborators } from './restoreSession';

const SAVED = { id: 'saved on the phone' } as User;
const FRESH = { id: 'fresh from the service' } as User;

const RENEWED: RefreshResult = { outcome: RefreshOutcome.SUCCESS, accessToken: 'renewed' };
const REFUSED: RefreshResult = { outcome: RefreshOutcome.REJECTED };
const UNREACHED: RefreshResult = { outcome: RefreshOutcome.TRANSIENT };

const renewals =
  (...results: RefreshResult[]) =>
  async () =>
    results.shift()!;

const answered = (status: number) => Object.assign(new Error(), { response: { status } });
const dropped = new Error('Network Error');
const never = () => new Promise<never>(() => {});

/** What the phone and the service answer, and where that leaves her. */
const cases: {
  when: string;
  given: Partial<RestoreCollaborators>;
  profile?: (User | Error)[];
  /** The user and the token of the session, or how she is signed out: her records kept, or wiped. */
  then: [User, string] | 'signed out' | 'wiped';
}[] = [
  { when: 'all answer', given: {}, then: [FRESH, 'renewed'] },
  {
    when: 'there is no token',
    given: { getRefreshToken: async () => ({ token: null, readFailed: false }) },
    then: 'signed out',
  },
  { when: 'the secure store never answers', given: { getRefreshToken: never }, then: [SAVED, ''] },
  {
    when: 'the secure store fails and nobody is remembered',
    given: {
      getRefreshToken: async () => ({ token: null, readFailed: true }),
      getCachedProfile: async () => null,
    },
    then: 'signed out',
  },
  { when: 'the service refuses the token', given: { ensureSession: async () => REFUSED }, then: 'wiped' },
  {
    when: 'the service cannot be reached',
    given: { ensureSession: async () => UNREACHED },
    then: [SAVED, ''],
  },
  { when: 'the profile drops once', given: {}, profile: [dropped, FRESH], then: [FRESH, 'renewed'] },
  { when: 'the profile drops twice', given: {}, profile: [dropped, dropped], then: [SAVED, 'renewed'] },
  {
    when: 'the profile is refused, and the renewal cannot be reached then',
    given: { ensureSession: renewals(RENEWED, UNREACHED) },
    profile: [answered(401)],
    then: [SAVED, 'renewed'],
  },
  {
    when: 'the profile is refused, and so is the renewal',
    given: { ensureSession: renewals(RENEWED, REFUSED) },
    profile: [dropped, answered(401)],
    then: 'wiped',
  },
  {
    when: 'the profile answers with a fault, which gets no second try',
    given: {},
    profile: [answered(503), FRESH],
    then: [SAVED, 'renewed'],
  },
  {
    when: 'she does not give her finger',
    given: { isBiometricEnabled: async () => true, authenticateBiometric: async () => false },
    then: 'signed out',
  },
  {
    when: 'the question for her finger breaks',
    given: { isBiometricEnabled: async () => true, authenticateBiometric: () => Promise.reject(dropped) },
    then: 'signed out',
  },
  {
    when: 'the phone does not say whether it can ask for a finger',
    given: {
      isBiometricEnabled: async () => true,
      isBiometricAvailable: never,
      authenticateBiometric: async () => false,
    },
    then: [FRESH, 'renewed'],
  },
];

/** A phone with a token, and a service that takes it. */
function restore(given: Partial<RestoreCollaborators>): Promise<void> {
  jest.useFakeTimers();
  return runRestoreSession({
    ensureFreshInstallHandled: async () => {},
    getRefreshToken: async () => ({ token: 'stored', readFailed: false }),
    isBiometricEnabled: async () => false,
    isBiometricAvailable: async () => true,
    authenticateBiometric: async () => true,
    ensureSession: async () => RENEWED,
    fetchProfile: async () => FRESH,
    getCachedProfile: async () => SAVED,
    cacheProfile: async () => {},
    wipeSession: async () => {},
    setAuth: () => {},
    getAccessToken: () => null,
    setLoading: () => {},
    prefetch: () => {},
    ...given,
  });
}

it.each(cases)('when $when', async ({ given, profile = [FRESH], then }) => {
  let outcome: unknown = 'signed out';
  const loading: boolean[] = [];
  const answers = [...profile];

  const restored = restore({
    fetchProfile: async () => {
      const answer = answers.shift()!;
      if (answer instanceof Error) throw answer;
      return answer;
    },
    wipeSession: async () => void (outcome = 'wiped'),
    setAuth: (user, accessToken) => void (outcome = [user, accessToken]),
    setLoading: (isLoading) => loading.push(isLoading),
    ...given,
  });
  await jest.advanceTimersByTimeAsync(10_000);
  await restored;

  expect(outcome).toEqual(then);
  expect(loading).toEqual([true, false]);
});

it.each([
  ['shows her day', '2026-01-01T00:00:00Z', [['phone'], [undefined]]],
  ['waits, since she may have ended her first steps elsewhere', null, [[undefined]]],
])('%s while the service is slow to say who she is', async (_what, onboardingCompletedAt, origins) => {
  const setAuth = jest.fn();
  const restored = restore({
    getCachedProfile: async () => ({ ...SAVED, onboardingCompletedAt }),
    fetchProfile: () => new Promise((resolve) => setTimeout(() => resolve(FRESH), 4000)),
    setAuth,
  });
  await jest.advanceTimersByTimeAsync(3000);
  expect(setAuth).toHaveBeenCalledTimes(origins.length - 1);
  await jest.advanceTimersByTimeAsync(1000);
  await restored;
  expect(setAuth.mock.calls.map(([, , origin]) => [origin])).toEqual(origins);
});

it('brings nobody back who has signed out meanwhile, and leaves the next person alone', async () => {
  const setAuth = jest.fn();
  const wipeSession = jest.fn();
  const fetchProfile = jest.fn(
    () => new Promise<User>((_resolve, reject) => setTimeout(reject, 2000, dropped)),
  );
  const restored = restore({
    getCachedProfile: async () => ({ ...SAVED, onboardingCompletedAt: '2026-01-01T00:00:00Z' }),
    fetchProfile,
    setAuth,
    wipeSession,
  });
  await jest.advanceTimersByTimeAsync(1000);
  abandonRequests();
  await jest.advanceTimersByTimeAsync(10_000);
  await restored;
  for (const step of [setAuth, fetchProfile]) expect(step).toHaveBeenCalledTimes(1);
  expect(wipeSession).not.toHaveBeenCalled();
});

afterEach(() => jest.useRealTimers());
