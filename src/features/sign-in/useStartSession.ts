import type { AuthResult } from '@ambrel/api-client';

import { authStorage, untilSignedOut, useAuthStore } from '@/session';

/** What every way of signing in goes through. Without a stored token nobody is signed in, and the caller says why. */
export function useStartSession() {
  const setAuth = useAuthStore((state) => state.setAuth);
  return async (signIn: () => Promise<AuthResult>) => {
    await untilSignedOut();
    const result = await signIn();
    const { user, tokens } = result;
    await authStorage.persistLoginRefreshToken(tokens.refreshToken, user.id);
    setAuth(user, tokens.accessToken);
    return result;
  };
}
