import { plainStore } from '@/platform/plainStore';
import { deleteAllTemporaryFiles } from '@/platform/temporaryFile';
import { authStorage } from './authStorage';
import { useAuthStore } from './authStore';

/** She leaves: by signing out, or by deleting her account. Nothing of hers stays on the phone. */
export async function endSession(): Promise<void> {
  await closeSession();
  await plainStore.removeAllOf('account').catch(() => {});
  deleteAllTemporaryFiles();
}

/** The service no longer accepts her session. What she hadn't saved yet waits until she has signed in again. */
export async function closeSession(): Promise<void> {
  useAuthStore.getState().clearAuth();
  await Promise.all([authStorage.removeRefreshToken(), authStorage.clearAccountTraces()]);
}
