import {
  ApiProvider,
  useCurrentCycle,
  useResetCycleData,
  useUploadAvatar,
  useCurrentUser,
} from '@ambrel/api-client';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();

const asked = (path: string) => service.test.requests.filter((request) => request.path === path).length;

it.each([
  [500, 3, 'may pass'],
  [404, 1, 'is an answer'],
])('sends a request that is answered with %i %i times in all, since it %s', async (status, times) => {
  await signIn('tracking@example.com');
  service.test.fail({ method: 'GET', path: '/cycles/current', status, times: 9 });

  const { result } = renderHook(() => useCurrentCycle(), { wrapper: ApiProvider });
  await waitFor(() => expect(result.current.isError).toBe(true));
  expect(asked('/cycles/current')).toBe(times);
});

it('shows an empty screen, not the old one, once she has deleted her cycle data', async () => {
  await signIn('tracking@example.com');
  const { result } = renderHook(() => ({ cycle: useCurrentCycle(), reset: useResetCycleData() }), {
    wrapper: ApiProvider,
  });
  await waitFor(() => expect(result.current.cycle.data).toHaveProperty('startDate'));

  act(() => result.current.reset.mutate());
  await waitFor(() => expect(result.current.cycle.data).toBeNull());
});

it('shows her new picture at once, to her and to nobody with a guessed address', async () => {
  await signIn('tracking@example.com');
  const { result } = renderHook(() => ({ user: useCurrentUser(), upload: useUploadAvatar() }), {
    wrapper: ApiProvider,
  });
  await waitFor(() => expect(result.current.user.data).toHaveProperty('avatarUrl', null));

  const picture = { uri: 'data:image/png;base64,iVBORw0KGgo=', name: 'me.png', type: 'image/png' };
  await act(() => result.current.upload.mutateAsync(picture));
  await waitFor(() => expect(result.current.user.data?.avatarUrl).toBeTruthy());

  const { avatarUrl } = result.current.user.data!;
  expect((await service.app.request(avatarUrl!)).headers.get('Content-Type')).toBe('image/png');
  expect((await service.app.request(`${avatarUrl}0`)).status).toBe(404);
});
