import { useLogout, withTimeoutFallback } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { authStorage, endSession } from '@/session';

const MAX_WAIT_MS = 2000;

/** Signs out on the service as far as it can be reached, and on this device in any case: she may be handing it over. */
export function useSignOut() {
  const router = useRouter();
  const { mutateAsync: logout, isPending: isSigningOut } = useLogout();

  const signOut = async () => {
    const { token } = await authStorage.getRefreshToken();
    const request = logout(token ? { refreshToken: token } : {});
    await withTimeoutFallback({ promise: request, ms: MAX_WAIT_MS, fallback: null });
    await endSession();
    router.replace('/(auth)/login');
  };
  return { signOut, isSigningOut };
}
