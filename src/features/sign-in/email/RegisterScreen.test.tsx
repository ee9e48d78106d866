/*
 * Checks that a bad invite does not stand in the way of registering: both cases end on
 * verify-email with an account.
 */
import { currentUserQuery, queryClient } from '@ambrel/api-client';
import { screen, waitFor } from '@testing-library/react-native';

import { startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { RegisterScreen } from './RegisterScreen';

const service = startLocalService();

// The last column lists the expected answers to accept-invite. 'ABCD2345' has 8 characters, so it
// is sent once and gets a 404; 'ABC' has 3 and is never sent.
it.each([
  ['an invite that no longer works', 'ABCD2345', [404]],
  ['a code that is no invite', 'ABC', []],
])('lets %s not keep her from her account', async (_case, invite, answers) => {
  const { user, getPathname } = renderApp(<RegisterScreen />, `/?invite=${invite}`);
  expect(screen.getByText(/^Your partner will see your cycle/)).toBeOnTheScreen();
  // Nothing is left of the spaces after trimming, so the account is expected to have a null name.
  await user.type(screen.getByLabelText('Display name'), '   ');
  await user.type(screen.getByLabelText('Email'), 'ada@example.com');
  await user.type(screen.getByLabelText('Password'), 'a long password');
  await user.press(screen.getByRole('button', { name: 'Create account' }));

  await waitFor(() => expect(getPathname()).toBe('/(auth)/verify-email'));
  const signedIn = queryClient.getQueryData(currentUserQuery.queryKey);
  expect(signedIn).toMatchObject({ email: 'ada@example.com', displayName: null });
  // Comparing the whole list also counts the requests: a second try would fail the test.
  const accepts = service.test.requests.filter(({ path }) => path === '/partners/accept-invite');
  expect(accepts.map(({ status }) => status)).toEqual(answers);
});
