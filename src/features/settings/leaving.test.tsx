import {
  apiClient,
  ApiProvider,
  useUpdateSharingScope,
  type AuthResult,
  type PartnerList,
} from '@ambrel/api-client';
import { renderHook, screen, waitFor } from '@testing-library/react-native';

import { plainStore } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';
import { useAuthStore } from '@/session';
import { fillHealthStore, writtenHealthRecords } from '@/testing/healthStore';
import { signIn, startLocalService } from '@/testing/localService';
import { afterDoubleTap, renderApp } from '@/testing/renderApp';
import { DEMO_PASSWORD } from '../../../service/seeds/demoAccounts';
import { AccountSection } from './account/AccountSection';
import { DataPrivacySection } from './privacy/DataPrivacySection';

const service = startLocalService();
afterEach(() => jest.restoreAllMocks());

it('ends her session on the service, too, when she signs out', async () => {
  const credentials = { email: 'tracking@example.com', password: DEMO_PASSWORD };
  const { data } = await apiClient.post<AuthResult>('/auth/login', credentials);
  jest.spyOn(secureStore, 'get').mockResolvedValue(data.tokens.refreshToken);
  useAuthStore.getState().setAuth(data.user, data.tokens.accessToken);

  const { user } = renderApp(<AccountSection bare />);
  await user.press(screen.getByText('Log out'));
  await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(false));
  await expect(apiClient.post('/auth/refresh', data.tokens)).rejects.toMatchObject({
    response: { status: 401 },
  });
});

it.each(['Log out', 'Log out of all devices'])(
  'lets go out first what she has just hidden: %s',
  async (way) => {
    const readScope = async () => {
      await signIn('tracking@example.com');
      const [tom] = (await apiClient.get<PartnerList>('/partners')).data.partners!;
      return { id: tom!.id, ...tom!.sharingScope };
    };
    const { id } = await readScope();
    const sharing = renderHook(useUpdateSharingScope, { wrapper: ApiProvider }).result.current;
    const { user } = renderApp(<AccountSection bare />);
    service.test.fail({ method: 'GET', path: `/partners/${id}`, delayMs: 300, times: 2 });
    sharing.mutate({ id, take: () => [{ cycle: false }] });
    sharing.mutate({ id, take: () => [{ moods: false }] }); // waits for the first

    await user.press(screen.getByText(way));
    if (way !== 'Log out') await user.press(await screen.findByText('Log out everywhere'));
    await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(false));
    expect(await readScope()).toMatchObject({ cycle: false, moods: false });
  },
);

it.each([
  ['her own', null],
  ["someone else's", 'another account'],
])('takes with her account what the app has written into the phone, %s', async (_whose, claimAfter) => {
  await signIn('tracking@example.com');
  const granted = ['MenstruationFlow', 'BasalBodyTemperature'];
  fillHealthStore({ granted, written: [{ recordType: 'MenstruationFlow' } as never] });
  await plainStore.set('health_account', claimAfter ?? useAuthStore.getState().userId!);
  const { user } = renderApp(<AccountSection bare />);
  await user.press(screen.getByText('Delete account'));
  await user.press(await screen.findByText('Delete'));
  await afterDoubleTap();
  await user.press(await screen.findByText('Confirm Delete'));
  await waitFor(() => expect(useAuthStore.getState().isAuthenticated).toBe(false));
  expect(writtenHealthRecords()).toEqual([]);
  expect(await plainStore.get('health_account')).toBe(claimAfter); // or she is not asked when she signs up again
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
