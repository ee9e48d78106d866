import { queryClient } from '@ambrel/api-client';
import { act, screen, waitFor } from '@testing-library/react-native';

import { share } from '@/platform/share';
import { useShut } from '@/platform/shut';
import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { RecordsBlock } from './RecordsBlock';
import { shareDocument } from './shareDocument';

jest.mock('@/platform/share', () => ({ share: jest.fn() }));
jest.mock('./shareDocument', () => ({ shareDocument: jest.fn() }));

const service = startLocalService();

it('shares a few records as a text, and never those of an export before one that failed', async () => {
  await signIn('fresh@example.com');
  const { user } = renderApp(<RecordsBlock />);
  await user.press(screen.getByText('Export my data'));
  await waitFor(() => expect(share).toHaveBeenCalledTimes(1));
  const { title, message } = jest.mocked(share).mock.calls[0]![0];
  expect(title).toBe('Ambrel Data Export');
  expect(JSON.stringify(JSON.parse(message), null, 2)).toBe(message);

  service.test.fail({ method: 'GET', path: '/users/me/export', status: 500, times: 3 });
  await user.press(await screen.findByText('Export my data'));
  expect(await screen.findByText('Could not export data. Try again later.')).toBeOnTheScreen();
  expect(share).toHaveBeenCalledTimes(1);
});

it('shares many records as a file', async () => {
  await signIn('tracking@example.com');
  const { user } = renderApp(<RecordsBlock />);
  await user.press(screen.getByText('Export my data'));
  await waitFor(() => expect(shareDocument).toHaveBeenCalledTimes(1));
  expect(jest.mocked(shareDocument).mock.calls[0]![0]).toMatchObject({ name: 'ambrel-data-export.json' });
});

it('hands out what comes late only when the app lock has opened, and only in her session', async () => {
  await signIn('fresh@example.com');
  const { user } = renderApp(<RecordsBlock />);
  const exportWhileLocked = async () => {
    jest.mocked(share).mockClear();
    const answer = service.test.hold({ method: 'GET', path: '/users/me/export' });
    await user.press(await screen.findByText('Export my data'));
    act(() => useShut.setState({ isLocked: true }));
    answer();
    await waitFor(() => expect(queryClient.isFetching()).toBe(0));
    expect(share).not.toHaveBeenCalled();
  };
  const open = () => act(async () => useShut.setState({ isLocked: false }));

  await exportWhileLocked();
  await open();
  expect(share).toHaveBeenCalledTimes(1);

  await exportWhileLocked();
  act(() => useAuthStore.getState().clearAuth());
  await open();
  expect(share).not.toHaveBeenCalled();
});
