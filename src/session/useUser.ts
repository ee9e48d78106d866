import { useCurrentUser, type User } from '@ambrel/api-client';

import { useAuthStore } from './authStore';

/**
 * The signed-in user. The query cache alone holds her record, from the moment of the sign-in: a change shows everywhere,
 * and what is known stays when the service can't be asked.
 */
export function useUser(): User | null {
  const isSignedIn = useAuthStore((state) => state.userId) !== null;
  const { data } = useCurrentUser(isSignedIn);
  return (isSignedIn && data) || null;
}
