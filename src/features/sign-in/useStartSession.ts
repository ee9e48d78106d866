import type { AuthResult } from '@ambrel/api-client';

import { authStorage, useAuthStore } from '@/session';

/** What every way of signing in ends with. Without a stored token nobody is signed in, and the caller says why. */
export function useStartSession() {
  const setAuth = useAuthStore((state) => state.setAuth);
  return async ({ user, tokens }: AuthResult) => {
    await authStorage.persistLoginRefreshToken(tokens.refreshToken, user.id);
    setAuth(user, tokens.accessToken);
  };
}
