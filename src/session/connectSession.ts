import { configureAuth, ensureAuthSession, RefreshOutcome, watchSession } from '@ambrel/api-client';

import { authStorage } from './authStorage';
import { useAuthStore } from './authStore';
import { closeSession } from './endSession';
import { performSessionRefresh } from './refreshSession';

/** From now on requests go out in her session, which the phone remembers. */
export function connectSession(): void {
  configureAuth({
    getToken: () => useAuthStore.getState().accessToken,
    refreshSession: () =>
      performSessionRefresh({
        getStoredToken: authStorage.getRefreshToken,
        persistToken: authStorage.setRefreshToken,
        setAccessToken: useAuthStore.getState().setAccessToken,
      }),
    onAuthFailure: () => void closeSession(),
  });
}

/**
 * For what runs now and then without a screen: whether her session still holds. One that she has ended from elsewhere leaves
 * nothing on this phone, though nobody opens the app.
 */
export async function resumeSession(): Promise<boolean> {
  connectSession();
  const isSameSession = watchSession();
  const { outcome } = await ensureAuthSession();
  if (outcome === RefreshOutcome.REJECTED && isSameSession()) await closeSession();
  return outcome === RefreshOutcome.SUCCESS && isSameSession();
}
