import { plainStore } from '@/platform/plainStore';
import { authStorage } from './authStorage';
import { useAuthStore } from './authStore';
import { dropOldDraft } from './dropOldDraft';

/** She leaves: by signing out, or by deleting her account. Nothing of hers stays on the phone. */
export async function endSession(): Promise<void> {
  await closeSession();
  await plainStore.removeAllOf('account').catch(() => {});
}

/**
 * Cleans up after every session, however it ends. The service doesn't say why it no longer accepts one: where it has only
 * run out, she finds the day that she hadn't saved yet when she signs in again, and nobody else does.
 */
export async function closeSession(): Promise<void> {
  useAuthStore.getState().clearAuth();
  await Promise.all([authStorage.removeRefreshToken(), authStorage.clearAccountTraces(), dropOldDraft()]);
}
