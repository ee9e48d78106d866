import { beginSignOut, isSigningOut, untilChangesEnd, withTimeoutFallback } from '@ambrel/api-client';

import { plainStore } from '@/platform/plainStore';
import { deleteAllTemporaryFiles } from '@/platform/temporaryFile';
import { authStorage } from './authStorage';
import { useAuthStore } from './authStore';
import { dropOldDraft } from './dropOldDraft';

const MAX_WAIT_MS = 10_000;

/**
 * She leaves: by signing out, or by deleting her account. At once nobody is signed in, and nothing of hers stays on the phone,
 * so that no start can bring her back. Only the memory knows her until what she has changed is stored: a partner would go on
 * seeing what she has just hidden.
 */
export async function leave() {
  const readToken = authStorage.carryRefreshToken(); // before it goes
  beginSignOut();
  useAuthStore.setState({ userId: null, isAuthenticated: false });
  const [areChangesStored] = await Promise.all([
    untilChangesEnd(),
    authStorage.removeRefreshToken(),
    authStorage.clearAccountTraces(),
    plainStore.removeAllOf('account').catch(() => {}),
  ]);
  finishSignOut();
  const { token } = await readToken();
  return { areChangesStored, lastToken: token ? { refreshToken: token } : {} };
}

let lastWork: Promise<unknown> = Promise.resolve();

/** The next sign-in waits for it: it would abandon "Log out", and "Log out of all devices" would end the new session, too. */
export function beforeNextSignIn(work: Promise<unknown>): void {
  lastWork = work;
}

/** For a sign-in. Whoever has left before it gets a little time for her last changes, and for what follows them. */
export async function untilSignedOut(): Promise<void> {
  if (isSigningOut()) await forAWhile(untilChangesEnd());
  finishSignOut();
  await forAWhile(lastWork);
}

const forAWhile = (promise: Promise<unknown>) =>
  withTimeoutFallback<unknown>({ promise, ms: MAX_WAIT_MS, fallback: undefined });

function finishSignOut(): void {
  if (!isSigningOut()) return;
  useAuthStore.getState().clearAuth();
  deleteAllTemporaryFiles();
}

/**
 * Cleans up after a session that the service no longer accepts. It doesn't say why: where it has only run out, she finds the
 * day that she hadn't saved yet when she signs in again, and nobody else does.
 */
export async function closeSession(): Promise<void> {
  useAuthStore.getState().clearAuth();
  await Promise.all([authStorage.removeRefreshToken(), authStorage.clearAccountTraces(), dropOldDraft()]);
}
