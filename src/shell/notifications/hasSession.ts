import { authStorage } from '@/session';

/** Whether she is signed in, as far as the phone says. */
export async function hasSession(): Promise<boolean> {
  const { token, readFailed } = await authStorage.getRefreshToken();
  return token !== null || readFailed;
}
