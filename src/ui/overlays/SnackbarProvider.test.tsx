import { currentSession } from '@ambrel/api-client';
import { act, screen, within } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AccessibilityInfo, Modal } from 'react-native';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { Dialog } from './Dialog';
import { useSnackbar, type SnackbarOptions } from './SnackbarProvider';

startLocalService();

let show: (options: SnackbarOptions) => void;
function Screen({ hasDialog = false }) {
  const snackbar = useSnackbar();
  useEffect(() => {
    show = snackbar.show;
  }, [snackbar]);
  return <Dialog visible={hasDialog} onClose={() => {}} />;
}

const say = (...messages: string[]) => act(() => messages.forEach((message) => show({ message })));

it('counts a message that comes again instead of repeating it', () => {
  renderApp(<Screen />);
  say('Saved', 'Saved', 'Saved');
  expect(screen.getByText('Saved')).toBeOnTheScreen();
  expect(screen.getByText('×3')).toBeOnTheScreen();

  act(() => show({ message: 'Saved', type: 'success' })); // another kind of message
  expect(screen.getAllByText('Saved')).toHaveLength(2);
});

it('keeps the three newest messages', () => {
  renderApp(<Screen />);
  say('one', 'two', 'three', 'four');
  expect(screen.queryByText('one')).toBeNull();
  ['two', 'three', 'four'].forEach((message) => expect(screen.getByText(message)).toBeOnTheScreen());
});

it('lets each message stay for its own time, which a repetition starts again', () => {
  renderApp(<Screen />);
  jest.useFakeTimers();
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  say('repeated', 'once');
  wait(2000);
  say('repeated');
  wait(1500);
  expect(screen.queryByText('once')).toBeNull();
  expect(screen.getByText('repeated')).toBeOnTheScreen();

  wait(2000);
  expect(screen.queryByText('repeated')).toBeNull();
  jest.useRealTimers();
});

it.each([
  ['error', 120],
  ['warning', 120],
  ['success', 10],
  ['info', 10],
] as const)('stays as long as she needs, but not in her way: %s, %i s', async (type, seconds) => {
  jest.mocked(AccessibilityInfo.getRecommendedTimeoutMillis).mockResolvedValueOnce(120_000);
  renderApp(<Screen />);
  jest.useFakeTimers();
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  act(() => show({ type, message: 'Saved, or not' }));
  await wait((seconds - 1) * 1000);
  expect(screen.getByText('Saved, or not')).toBeOnTheScreen();
  await wait(2000);
  expect(screen.queryByText('Saved, or not')).toBeNull();
  jest.useRealTimers();
});

it('leaves a message to whom it is for', async () => {
  await signIn('tracking@example.com');
  renderApp(<Screen />);
  const session = currentSession();
  act(() => show({ message: 'Pill recorded', session }));
  expect(screen.getByText('Pill recorded')).toBeOnTheScreen();

  act(() => useAuthStore.getState().clearAuth());
  expect(screen.queryByText('Pill recorded')).toBeNull();
  act(() => show({ message: 'Failed to record pill', session })); // its answer came late
  expect(screen.queryByText('Failed to record pill')).toBeNull();
});

it('shows messages above an open dialog', () => {
  renderApp(<Screen hasDialog />);
  say('Could not save');
  expect(within(screen.UNSAFE_getByType(Modal)).getByText('Could not save')).toBeOnTheScreen();
});

it('throws an error that names the provider when it is used outside of it', () => {
  const { render } = jest.requireActual('@testing-library/react-native');
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => render(<Screen />)).toThrow('useSnackbar must be used within SnackbarProvider');
});
