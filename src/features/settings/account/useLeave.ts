import { useRouter } from 'expo-router';

import { endSession } from '@/session';

/** Ends her session on this phone and shows the sign-in. */
export function useLeave() {
  const router = useRouter();
  return async () => {
    await endSession();
    router.replace('/(auth)/login');
  };
}
