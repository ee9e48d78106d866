import { configureAuth } from '@ambrel/api-client';

import { authStorage } from './authStorage';
import { useAuthStore } from './authStore';
import { closeSession } from './endSession';
import { performSessionRefresh } from './refreshSession';
import { refreshTokenStore } from './refreshTokenStore';

/**
 * From now on requests go out in her session, which the phone remembers. The first screen does this, and so does whatever
 * runs without one.
 */
export function connectSession(): void {
  configureAuth({
    getToken: () => useAuthStore.getState().accessToken,
    refreshSession: () =>
      performSessionRefresh({
        getStoredToken: authStorage.getRefreshToken,
        persistToken: authStorage.setRefreshToken,
        setAccessToken: useAuthStore.getState().setAccessToken,
        watchSession: refreshTokenStore.watchSession,
      }),
    onAuthFailure: () => void closeSession(),
  });
}
