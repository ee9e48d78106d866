import { screen, waitFor } from '@testing-library/react-native';
import * as mockReactNative from 'react-native';

import { appleSignIn } from '@/platform/appleSignIn';
import { googleSignIn } from '@/platform/googleSignIn';
import { useAuthStore } from '@/session';
import { startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { AppleLoginButton } from './AppleLoginButton';
import { GoogleLoginButton } from './GoogleLoginButton';

jest.mock('@/platform/googleSignIn', () => ({ googleSignIn: { isAvailable: () => true, ask: jest.fn() } }));
jest.mock('@/platform/appleSignIn', () => ({
  appleSignIn: { isAvailable: true, ask: jest.fn() },
  AppleButton: (props: object) => <mockReactNative.Pressable accessibilityRole="button" {...props} />,
}));

const askGoogle = jest.mocked(googleSignIn.ask);
const askApple = jest.mocked(appleSignIn.ask);
const service = startLocalService();

const identity = (email: string) =>
  service.test.identities.issueToken({ sub: email, email, email_verified: true });

async function press(button: React.ReactElement) {
  const view = renderApp(button);
  await view.user.press(screen.getByRole('button'));
  return view;
}

describe('Google', () => {
  const UNAVAILABLE = 'Google sign-in is temporarily unavailable. Please try another method.';

  it.each([
    ['who is known to the app', 'tracking@example.com', '/(app)/(tabs)/today'],
    ['who is new to onboarding', 'ada@example.com', '/(onboarding)/gender'],
  ])('takes a user %s', async (_case, email, path) => {
    askGoogle.mockResolvedValue({ idToken: await identity(email) });
    const { getPathname } = await press(<GoogleLoginButton />);
    await waitFor(() => expect(getPathname()).toBe(path));
  });

  it.each([
    [
      'the phone lacks its services',
      () => askGoogle.mockRejectedValue(new Error('PLAY_SERVICES_NOT_AVAILABLE')),
    ],
    ['it hands over no identity', () => askGoogle.mockResolvedValue({ idToken: null })],
    ['the service refuses the identity', () => askGoogle.mockResolvedValue({ idToken: 'forged' })],
  ])('tells her that it is unavailable when %s', async (_case, prepare) => {
    prepare();
    await press(<GoogleLoginButton />);
    expect(await screen.findByText(UNAVAILABLE)).toBeOnTheScreen();
    expect(useAuthStore.getState().isAuthenticated).toBe(false);
  });

  it('says nothing when she closes the list of accounts', async () => {
    askGoogle.mockResolvedValue('cancelled');
    await press(<GoogleLoginButton />);
    await waitFor(() => expect(screen.getByRole('button')).toBeEnabled());
    expect(screen.queryByText(UNAVAILABLE)).toBeNull();
  });
});

describe('Apple', () => {
  it.each([
    [{ givenName: 'Ada', familyName: null }, { fullName: 'Ada' }],
    [{ givenName: null, familyName: null }, {}],
  ])('sends the name that it tells: %j', async (name, sent) => {
    const identityToken = await identity('ada@example.com');
    askApple.mockResolvedValue({ identityToken, ...name });
    const { getPathname } = await press(<AppleLoginButton />);

    await waitFor(() => expect(getPathname()).toBe('/(app)/(tabs)/today'));
    const request = service.test.requests.find(({ path }) => path === '/auth/oauth/apple');
    expect(request?.body).toEqual({ idToken: identityToken, ...sent });
  });
});
