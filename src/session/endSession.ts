import { authStorage } from './authStorage';
import { useAuthStore } from './authStore';

/** The one way out of a session, whoever ends it: she herself, a refusal of the service, the deletion of the account. */
export async function endSession(): Promise<void> {
  useAuthStore.getState().clearAuth();
  await authStorage.removeRefreshToken();
  await authStorage.clearAccountTraces();
}
