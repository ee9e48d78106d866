import { authStorage } from './authStorage';
import { useAuthStore } from './authStore';

/**
 * The one way out of a session, whoever ends it: she herself, a refusal of the service, the deletion of the account.
 * What the next account on this phone must not find is cleared here.
 */
export async function endSession(): Promise<void> {
  useAuthStore.getState().clearAuth();
  await authStorage.removeRefreshToken();
  await authStorage.clearCachedUserProfile();
}
