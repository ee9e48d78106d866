import { apiClient, useUpdateProfile, type AuthResult } from '@ambrel/api-client';
import { screen, waitFor } from '@testing-library/react-native';

import { tryToClaimPhone } from '@/features/health-sync/ownPhone';
import { plainStore } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';
import { AuthProvider, authStorage, untilSignedOut, useAuthStore } from '@/session';
import { fillHealthStore, writtenHealthRecords } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { afterDoubleTap, renderApp } from '@/testing/renderApp';
import { Button, useSave } from '@/ui';
import { DEMO_PASSWORD } from '../../../service/seeds/demoAccounts';
import { AccountSection } from './account/AccountSection';
import { DataPrivacySection } from './privacy/DataPrivacySection';

const service = startLocalService();
afterEach(() => jest.restoreAllMocks());

describe('"Log out"', () => {
  const made = () => service.test.requests.map(({ method, path, status }) => `${method} ${path} ${status}`);
  let refreshToken: string;

  function Screen() {
    const { save } = useSave();
    const { mutateAsync: change } = useUpdateProfile();
    const changeTwice = () => change({ displayName: 'M' }).then(() => change({ displayName: 'Mia L.' }));
    return (
      <AuthProvider>
        <Button title="Change" onPress={() => save(changeTwice, { failure: 'Your name is still Mia' })} />
        <AccountSection bare />
      </AuthProvider>
    );
  }

  beforeEach(async () => {
    const credentials = { email: 'tracking@example.com', password: DEMO_PASSWORD };
    const { user, tokens } = (await apiClient.post<AuthResult>('/auth/login', credentials)).data;
    refreshToken = tokens.refreshToken;
    jest.spyOn(secureStore, 'get').mockResolvedValue(refreshToken);
    useAuthStore.getState().setAuth(user, tokens.accessToken);
  });

  it.each([
    { way: 'Log out', end: 'POST /auth/logout 204' },
    { way: 'Log out of all devices', end: 'POST /auth/logout-all 204' },
  ])('ends her session at once, and on the service after her changes: $way', async ({ way, end }) => {
    const { user } = renderApp(<Screen />);
    const answer = service.test.hold({ method: 'PATCH', path: '/users/profile' });
    service.test.fail({ method: 'PATCH', path: '/users/profile', delayMs: 50 }); // the first shows by then
    await user.press(screen.getByText('Change'));
    await user.press(screen.getByText(way));
    if (way === 'Log out')
      await user.press(screen.getByText(way)); // twice
    else await user.press(await screen.findByText('Log out everywhere'));
    expect(useAuthStore.getState().isAuthenticated).toBe(false);

    let madeBeforeNext: string[] = [];
    void untilSignedOut().then(() => (madeBeforeNext = made()));
    answer();
    await waitFor(() => expect(madeBeforeNext).toContain(end));
    expect(made().filter((call) => call.includes('/auth/logout'))).toEqual([end]);
    const changes = made()
      .slice(0, made().indexOf(end))
      .filter((call) => call.startsWith('PATCH'));
    expect(changes).toEqual(['PATCH /users/profile 200', 'PATCH /users/profile 200']);
    expect(await authStorage.getCachedUserProfile()).toBeNull();
    await expect(apiClient.post('/auth/refresh', { refreshToken })).rejects.toMatchObject({
      response: { status: 401 },
    });
  });

  it('tells whoever holds the phone then that something was not stored, but not what', async () => {
    const { user } = renderApp(<Screen />);
    const answer = service.test.hold({ method: 'PATCH', path: '/users/profile', status: 500 });
    await user.press(screen.getByText('Change'));
    await user.press(screen.getByText('Log out'));
    answer();
    expect(await screen.findByText('Unsaved changes')).toBeOnTheScreen();
    expect(screen.queryByText('Your name is still Mia')).toBeNull();
  });
});

it('takes with her account what the app has written into the phone, and leaves the rest to nobody', async () => {
  await signIn('tracking@example.com');
  const granted = ['MenstruationFlow', 'BasalBodyTemperature'];
  fillHealthStore({ granted, written: [{ recordType: 'MenstruationFlow' } as never] });
  expect(await tryToClaimPhone()).toBe(true);
  const { user } = renderApp(<AccountSection bare />);
  await user.press(screen.getByText('Delete account'));
  await user.press(await screen.findByText('Delete'));
  await afterDoubleTap();
  await user.press(await screen.findByText('Confirm Delete'));
  await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(false));
  expect(writtenHealthRecords()).toEqual([]);
  await signIn('partner@example.com'); // the phone still lets the app read, and would ask him nothing
  expect(await tryToClaimPhone()).toBe(false);
});

it('deletes her cycle data on the phone, too', async () => {
  await signIn('tracking@example.com');
  await plainStore.set('ambrel:log-draft', 'a heavy head');
  fillHealthStore({
    granted: ['MenstruationFlow', 'BasalBodyTemperature'],
    written: [{ recordType: 'MenstruationFlow' } as never],
  });
  const { user } = renderApp(<DataPrivacySection bare />);
  await user.press(screen.getByText('Delete cycle data'));
  await user.press(await screen.findByText('Delete'));
  await afterDoubleTap();
  await user.press(await screen.findByText('Delete everything'));
  await waitFor(() => expect(writtenHealthRecords()).toEqual([]));
  expect(await plainStore.get('ambrel:log-draft')).toBeNull();
});
