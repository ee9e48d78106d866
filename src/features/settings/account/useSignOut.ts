import { useLogout, withTimeoutFallback } from '@ambrel/api-client';
import { useRef } from 'react';

import { authStorage } from '@/session';
import { useLeave } from './useLeave';

const MAX_WAIT_MS = 2000;

/** Signs out on the service as far as it can be reached, and on this device in any case: she may be handing it over. */
export function useSignOut() {
  const leave = useLeave();
  const { mutateAsync: logout } = useLogout();
  const isLeaving = useRef(false);

  return async () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    const { token } = await authStorage.getRefreshToken();
    const request = logout(token ? { refreshToken: token } : {});
    await withTimeoutFallback({ promise: request, ms: MAX_WAIT_MS, fallback: null });
    await leave();
  };
}
