/*
 * Runs the Google sign-in against a mocked library: what it answers, that it forgets the last
 * account before asking, and when it is offered.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { TurboModuleRegistry } from 'react-native';

import { googleSignIn } from './googleSignIn';

// The web identifier alone satisfies the first half of `isAvailable`, so in the last test the
// native module decides.
jest.mock('./buildSettings', () => ({ GOOGLE_WEB_CLIENT_ID: 'web', GOOGLE_IOS_CLIENT_ID: '' }));
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: jest.fn(), hasPlayServices: jest.fn(), signOut: jest.fn(), signIn: jest.fn() },
}));

it.each([
  [{ type: 'cancelled', data: null }, 'cancelled'],
  [{ type: 'success', data: { idToken: 'hers' } }, { idToken: 'hers' }],
])('answers %j with the identity that she chose, or with "cancelled"', async (answer, told) => {
  jest.mocked(GoogleSignin.signIn).mockResolvedValue(answer as never);
  await expect(googleSignIn.ask()).resolves.toEqual(told);
  expect(GoogleSignin.configure).toHaveBeenCalledWith({ webClientId: 'web', offlineAccess: false });
});

it('lets her choose, also where someone has signed in before', async () => {
  let account: string | null = 'of the last person';
  // Signing out empties `account`, so `signIn` yields "chosen" only when `ask` signs out first. In
  // the other order the token would be "of the last person".
  jest.mocked(GoogleSignin.signOut).mockImplementation(async () => (account = null));
  jest
    .mocked(GoogleSignin.signIn)
    .mockImplementation(async () => ({ type: 'success', data: { idToken: account ?? 'chosen' } }) as never);
  await expect(googleSignIn.ask()).resolves.toEqual({ idToken: 'chosen' });
});

it('is offered only by a build that contains the native module', () => {
  // The registry is asked again at each call, so one spy can stand for both builds.
  const registry = jest.spyOn(TurboModuleRegistry, 'get').mockReturnValue(null);
  expect(googleSignIn.isAvailable()).toBe(false);
  registry.mockReturnValue({} as never);
  expect(googleSignIn.isAvailable()).toBe(true);
});
