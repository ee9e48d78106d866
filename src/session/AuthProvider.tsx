import {
  currentUserQuery,
  ensureAuthSession,
  prefetchCriticalData,
  queryClient,
  resetAuthFailure,
} from '@ambrel/api-client';
import { detectLocale, t } from '@ambrel/domain';
import { useEffect, type ReactNode } from 'react';

import { onReturnToForeground } from '@/platform/appState';
import { deviceLanguageTag } from '@/platform/deviceLanguage';
import { authStorage, ensureFreshInstallHandled } from './authStorage';
import { useAuthStore } from './authStore';
import { biometricService } from './biometricService';
import { connectSession } from './connectSession';
import { dropOldDraft } from './dropOldDraft';
import { closeSession } from './endSession';
import { runRestoreSession } from './restoreSession';
import { useUser } from './useUser';

/** Brings back her session from what the phone has stored. Once in a run, as early as there is a screen to show it on. */
export function beginSession(): void {
  connectSession();
  void restoreSession();
  void dropOldDraft();
}

/** Owns the life of the session within a run. Renders its children from the first moment; the routes do the waiting. */
export function AuthProvider({ children }: { children: ReactNode }) {
  useEffect(() => onReturnToForeground(resetAuthFailure), []);

  const user = useUser();
  useEffect(() => {
    if (user) void authStorage.cacheUserProfile(user); // the next start may be without the service
  }, [user]);

  return children;
}

function restoreSession(): Promise<void> {
  const { setAuth, setLoading } = useAuthStore.getState();
  return runRestoreSession({
    ensureFreshInstallHandled,
    getRefreshToken: authStorage.getRefreshToken,
    isBiometricEnabled: authStorage.isBiometricEnabled,
    isBiometricAvailable: biometricService.isAvailable,
    // the UI language is not known yet, so the question comes in the device's
    authenticateBiometric: () =>
      biometricService.authenticate(t(detectLocale(deviceLanguageTag()), 'auth.biometricPrompt')),
    ensureSession: ensureAuthSession,
    fetchProfile: () => queryClient.fetchQuery({ ...currentUserQuery, staleTime: 0, retry: false }),
    getCachedProfile: authStorage.getCachedUserProfile,
    cacheProfile: authStorage.cacheUserProfile,
    wipeSession: closeSession,
    setAuth,
    getAccessToken: () => useAuthStore.getState().accessToken,
    setLoading(isLoading) {
      // What was fetched ahead of a profile that was refused belongs to nobody who signs in next.
      if (!isLoading && !useAuthStore.getState().isAuthenticated) queryClient.getQueryCache().clear();
      setLoading(isLoading);
    },
    prefetch: () => void prefetchCriticalData(queryClient),
  });
}
