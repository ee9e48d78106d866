import { untilChangesEnd, useLogout, withTimeoutFallback } from '@ambrel/api-client';

import { authStorage } from '@/session';
import { useOneAtATime } from '@/ui';
import { useLeave } from './useLeave';

const MAX_WAIT_MS = 2000;

/**
 * Signs out on the service as far as it can be reached, and on this device in any case: she may be handing it over. What she
 * has changed goes first: a partner would go on seeing what she has hidden.
 */
export function useSignOut() {
  const leave = useLeave();
  const { mutateAsync: logout } = useLogout();
  const { run, isRunning: isSigningOut } = useOneAtATime();

  const signOut = () =>
    run(async () => {
      await untilChangesEnd();
      const { token } = await authStorage.getRefreshToken();
      const request = logout(token ? { refreshToken: token } : {});
      await withTimeoutFallback({ promise: request, ms: MAX_WAIT_MS, fallback: null });
      await leave();
    });
  return { signOut, isSigningOut };
}
