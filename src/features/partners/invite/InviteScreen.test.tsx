/*
 * Runs the invite screen against a local service and checks what she sees as well as which accept
 * requests really went out. Most of the flow rests on openInviteOf, which fetches an invite code
 * as one user and opens the link as another.
 */
import { apiClient } from '@ambrel/api-client';
import { screen, waitFor } from '@testing-library/react-native';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { InviteScreen } from './InviteScreen';

const service = startLocalService();
/**
 * Reads the recorded requests at the moment it is called, so it has to be called after the step it
 * checks.
 */
const answers = () => service.test.requests.filter(({ path }) => path === '/partners/accept-invite');

async function openInviteOf(email: string) {
  await signIn(email);
  const { code } = (await apiClient.get('/partners/invite-code')).data;
  await signIn('tracking@example.com');
  return renderApp(<InviteScreen />, `/?code=${code}`);
}

it('shares nothing by a link alone: she is asked', async () => {
  const { user } = await openInviteOf('fresh@example.com');
  await user.press(await screen.findByText('Cancel'));
  expect(await screen.findByText('Go to app')).toBeOnTheScreen();
  expect(screen.queryByText('Try again')).toBeNull();
  // No request at all may go out before she agrees.
  expect(answers()).toEqual([]);
});

it('links once she has agreed', async () => {
  const { user } = await openInviteOf('fresh@example.com');
  await user.press(await screen.findByText('Link'));
  expect(await screen.findByText('Partner linked successfully!')).toBeOnTheScreen();
  expect(answers()).toHaveLength(1);
});

it('lets her try again when the code was refused', async () => {
  const { user } = await openInviteOf('tracking@example.com'); // her own
  await user.press(await screen.findByText('Link'));
  expect(await screen.findByText(/^Could not accept invite/)).toBeOnTheScreen();
  await user.press(screen.getByText('Try again'));
  // The message is gone while the second attempt runs, and is found again once that one is refused
  // too.
  expect(await screen.findByText(/^Could not accept invite/)).toBeOnTheScreen();
  expect(answers()).toHaveLength(2);
});

it('takes the code along to a new account', async () => {
  useAuthStore.getState().clearAuth();
  // Signed out, she never gets to the question; the code has to turn up as the invite param of the
  // register route.
  const { getPathname, getSearchParams } = renderApp(<InviteScreen />, '/?code=ABCD1234');
  await waitFor(() => expect(getPathname()).toBe('/(auth)/register'));
  expect(getSearchParams()).toMatchObject({ invite: 'ABCD1234' });
});

it('knows a code that can’t be one', async () => {
  await signIn('tracking@example.com');
  // SHORT has 5 characters and a code has 8, so the screen starts out as invalid and asks nothing.
  const { user } = renderApp(<InviteScreen />, '/?code=SHORT');
  await user.press(await screen.findByText('Try again'));
  expect(screen.getByText('Invalid invite code')).toBeOnTheScreen();
  expect(answers()).toEqual([]);
});
