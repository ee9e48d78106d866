import { useLogout } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { authStorage, endSession } from '@/session';

/** Signs out on the service as far as it can be reached, and on this device in any case. */
export function useSignOut() {
  const router = useRouter();
  const { mutateAsync: logout, isPending: isSigningOut } = useLogout();

  const signOut = async () => {
    const { token } = await authStorage.getRefreshToken();
    await logout(token ? { refreshToken: token } : {}).catch(() => {});
    await endSession();
    router.replace('/(auth)/login');
  };
  return { signOut, isSigningOut };
}
