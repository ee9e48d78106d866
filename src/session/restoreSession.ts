import {
  addBreadcrumb,
  BreadcrumbCategory,
  getHttpStatus,
  RefreshOutcome,
  type RefreshResult,
  type User,
  watchSession,
  withTimeoutFallback,
} from '@ambrel/api-client';

import type { RefreshTokenRead } from './refreshTokenStore';
import { isRefusal } from './refreshSession';

const TOKEN_LIMIT_MS = 5000;
const BIOMETRIC_LIMIT_MS = 3000;
const PROFILE_RETRY_WAIT_MS = 500;

/** All that the restore works with, so that each of its decisions can be tried without a phone or a service. */
export interface RestoreCollaborators {
  ensureFreshInstallHandled: () => Promise<void>;
  getRefreshToken: () => Promise<RefreshTokenRead>;
  isBiometricEnabled: () => Promise<boolean>;
  isBiometricAvailable: () => Promise<boolean>;
  authenticateBiometric: () => Promise<boolean>;
  ensureSession: () => Promise<RefreshResult>;
  fetchProfile: () => Promise<User>;
  getCachedProfile: () => Promise<User | null>;
  cacheProfile: (user: User) => Promise<void>;
  wipeSession: () => Promise<void>;
  setAuth: (user: User, accessToken: string, origin?: 'phone') => void;
  getAccessToken: () => string | null;
  setLoading: (isLoading: boolean) => void;
  prefetch: () => void;
}

/** Turns what the device has stored into a session, or into none. Never rejects. */
export async function runRestoreSession(collaborators: RestoreCollaborators): Promise<void> {
  collaborators.setLoading(true);
  try {
    await restore(whileSheStays(collaborators));
  } catch {
    // whatever went wrong, she is signed out for this run and nothing stored is lost
  } finally {
    collaborators.setLoading(false);
  }
}

/**
 * The remembered user is signed in before the service has answered. If she signs out meanwhile, the steps that remain must not
 * sign her in again, nor touch the session of whoever comes next.
 */
function whileSheStays(collaborators: RestoreCollaborators): RestoreCollaborators {
  const isSameSession = watchSession();
  const step =
    <Given extends unknown[], Answer>(take: (...given: Given) => Answer) =>
    (...given: Given): Answer => {
      if (!isSameSession()) throw new Error('She has left');
      return take(...given);
    };
  const { fetchProfile, setAuth, wipeSession } = collaborators;
  return {
    ...collaborators,
    fetchProfile: step(fetchProfile),
    setAuth: step(setAuth),
    wipeSession: step(wipeSession),
  };
}

async function restore(collaborators: RestoreCollaborators): Promise<void> {
  await collaborators.ensureFreshInstallHandled();

  const stored = await withTimeoutFallback({
    promise: collaborators.getRefreshToken(),
    ms: TOKEN_LIMIT_MS,
    fallback: { token: null, readFailed: true },
  });
  if (stored.readFailed) return restoreDegraded(collaborators, 'keychain read failed');
  if (!stored.token) return;
  if (!(await passesBiometrics(collaborators))) return;

  const { outcome, accessToken = '' } = await collaborators.ensureSession();
  switch (outcome) {
    case RefreshOutcome.REJECTED:
      return collaborators.wipeSession();
    case RefreshOutcome.TRANSIENT:
      return restoreDegraded(collaborators, 'refresh transient failure');
    case RefreshOutcome.SUCCESS:
      return restoreFromService(collaborators, accessToken);
  }
}

async function passesBiometrics(collaborators: RestoreCollaborators): Promise<boolean> {
  const ask = (question: () => Promise<boolean>) =>
    withTimeoutFallback({ promise: question(), ms: BIOMETRIC_LIMIT_MS, fallback: false });

  const isWanted =
    (await ask(collaborators.isBiometricEnabled)) && (await ask(collaborators.isBiometricAvailable));
  return !isWanted || collaborators.authenticateBiometric();
}

async function restoreFromService(collaborators: RestoreCollaborators, accessToken: string): Promise<void> {
  collaborators.prefetch(); // beside the profile: one wait instead of two
  try {
    const profile = await meanwhileRemembered(
      fetchProfileWithRetry(collaborators),
      collaborators,
      accessToken,
    );
    collaborators.setAuth(profile, accessToken);
    await collaborators.cacheProfile(profile);
  } catch (failure) {
    // A refused profile signs nobody out. Whether her session has ended is for its renewal to say.
    const renewal = isRefusal(failure) ? await collaborators.ensureSession() : undefined;
    if (renewal?.outcome === RefreshOutcome.REJECTED) return collaborators.wipeSession();
    return restoreDegraded(collaborators, 'profile fetch failed', renewal?.accessToken ?? accessToken);
  }
}

/** She who was here before doesn't wait for the service to say who she is: on a slow line that takes seconds. */
async function meanwhileRemembered(
  answer: Promise<User>,
  { getCachedProfile, setAuth }: RestoreCollaborators,
  accessToken: string,
): Promise<User> {
  let isAnswered = false;
  void getCachedProfile()
    .then((known) => !isAnswered && known?.onboardingCompletedAt && setAuth(known, accessToken, 'phone'))
    .catch(() => {});
  try {
    return await answer;
  } finally {
    isAnswered = true;
  }
}

/** A dropped connection gets a second chance, an answer doesn't. */
async function fetchProfileWithRetry({ fetchProfile }: RestoreCollaborators): Promise<User> {
  try {
    return await fetchProfile();
  } catch (failure) {
    if (getHttpStatus(failure) !== undefined) throw failure;
    await new Promise((resolve) => setTimeout(resolve, PROFILE_RETRY_WAIT_MS));
    return fetchProfile();
  }
}

/** Without the service, she is signed in as the user whom the device remembers. */
async function restoreDegraded(
  collaborators: RestoreCollaborators,
  reason: string,
  accessToken?: string,
): Promise<void> {
  addBreadcrumb({
    category: BreadcrumbCategory.AUTH,
    message: `session restore degraded (${reason})`,
    level: 'warning',
  });
  const profile = await collaborators.getCachedProfile();
  if (profile) collaborators.setAuth(profile, accessToken ?? collaborators.getAccessToken() ?? '', 'phone');
}
