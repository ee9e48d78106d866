import {
  apiClient,
  ApiProvider,
  logoutAll,
  queryClient,
  useChangeDay,
  type AuthResult,
} from '@ambrel/api-client';
import { renderHook, waitFor } from '@testing-library/react-native';
import * as Notifications from 'expo-notifications';

import { crashReporter } from '@/platform/crashReporter';
import { secureStore } from '@/platform/secureStore';
import * as files from '@/platform/temporaryFile';
import { signIn, startLocalService } from '@/testing/localService';
import { DEMO_PASSWORD } from '../../service/seeds/demoAccounts';
import { useAuthStore } from './authStore';
import { connectSession } from './connectSession';
import { leave } from './endSession';
import { useOnboardingStore } from './onboardingStore';

const service = startLocalService();
afterEach(() => jest.restoreAllMocks());

it('leaves the next person on this phone nothing of hers', async () => {
  const shown = jest.spyOn(Notifications, 'dismissAllNotificationsAsync');
  const pushes = jest.spyOn(Notifications, 'unregisterForNotificationsAsync');
  const snoozed = jest.spyOn(Notifications, 'cancelAllScheduledNotificationsAsync');
  const exported = jest.spyOn(files, 'deleteAllTemporaryFiles').mockImplementation(() => {});
  const reports = jest.spyOn(crashReporter, 'allowReports');
  await signIn('tracking@example.com');
  useOnboardingStore.getState().setField('bleedingDays', ['2026-03-01']);

  await leave();

  for (const cleared of [shown, pushes, snoozed, exported]) expect(cleared).toHaveBeenCalledTimes(1);
  expect(reports).toHaveBeenLastCalledWith(false);
  expect(useOnboardingStore.getState().data).toEqual({});
});

it.each([
  ['came late', { method: 'POST', path: '/auth/refresh' }],
  ['she had still to ask for', { method: 'GET', path: '/daily-logs/2026-03-01', status: 401 }],
])(
  'stores her last change with a token that %s, though the phone sleeps, and keeps neither',
  async (_when, held) => {
    const credentials = { email: 'tracking@example.com', password: DEMO_PASSWORD };
    const { user, tokens } = (await apiClient.post<AuthResult>('/auth/login', credentials)).data;
    let stored: string | null = tokens.refreshToken;
    jest.spyOn(secureStore, 'get').mockImplementation(async () => stored);
    jest.spyOn(secureStore, 'set').mockImplementation(async (_key, token) => void (stored = token));
    jest.spyOn(secureStore, 'remove').mockImplementation(async () => void (stored = null));
    useAuthStore.getState().setAuth(user, 'run out');
    connectSession();
    const { mutate } = renderHook(useChangeDay, { wrapper: ApiProvider }).result.current;

    const answer = service.test.hold(held);
    mutate({ date: '2026-03-01', change: () => ({ notes: 'Tired' }) });
    await waitFor(() => expect(service.test.faults[0]?.times).toBe(0));
    jest.useFakeTimers(); // in the background no time passes
    const left = leave();
    answer();

    const { areChangesStored, lastToken } = await left;
    expect(areChangesStored).toBe(true);
    expect(stored).toBeNull();
    expect(useAuthStore.getState().accessToken).toBeNull();
    jest.useRealTimers();
    await logoutAll(lastToken); // the one that she had at the press has been used up
  },
);

it('begins the onboarding of another account without the answers of the last', async () => {
  await signIn('tracking@example.com');
  useOnboardingStore.getState().setField('bleedingDays', ['2026-03-01']);
  await signIn('new@example.com');
  expect(useOnboardingStore.getState().data).toEqual({});
});

it('lets no one go on with what she was reading, to save it in the next session', async () => {
  await signIn('tracking@example.com');
  const read = (answer: Promise<string>) =>
    queryClient.fetchQuery({ queryKey: ['her day'], queryFn: () => answer, staleTime: 0 });
  await read(Promise.resolve('as it was'));
  const reading = read(new Promise(() => {}));
  useAuthStore.getState().clearAuth();
  await expect(reading).rejects.toThrow();
});
