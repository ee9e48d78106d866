import { Redirect } from 'expo-router';

import { useAuthStore } from '@/session';
import { LoadingScreen } from './LoadingScreen';

/** Every start opens here and leaves for the tabs or the sign-in as soon as the session is known. */
export function Index() {
  const isLoading = useAuthStore((state) => state.isLoading);
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);

  if (isLoading) return <LoadingScreen />;
  return <Redirect href={isAuthenticated ? '/(app)/(tabs)/today' : '/(auth)/login'} />;
}
