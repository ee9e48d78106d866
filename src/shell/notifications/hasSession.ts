import { isSigningOut } from '@ambrel/api-client';

import { authStorage } from '@/session';

/** Whether she is signed in, as far as the phone says. */
export async function hasSession(): Promise<boolean> {
  if (isSigningOut()) return false; // though her last changes may still need her token
  const { token, readFailed } = await authStorage.getRefreshToken();
  return token !== null || readFailed;
}
