import { Stack } from 'expo-router';

import { useAuthStore } from '@/session';
import { LoadingScreen } from '@/shell';
import { useTheme } from '@/ui';

/** The frame of the screens before a session. */
export function AuthLayout() {
  const { colors } = useTheme().theme;
  const isRestoring = useAuthStore((state) => state.isLoading);

  if (isRestoring) return <LoadingScreen />; // a sign-in beside it could end up with the last user's record
  return (
    <Stack screenOptions={{ headerShown: false, contentStyle: { backgroundColor: colors.background } }}>
      <Stack.Screen name="login" />
      <Stack.Screen name="register" />
      <Stack.Screen name="forgot-password" />
      <Stack.Screen name="verify-email" />
      <Stack.Screen name="telegram-complete" />
    </Stack>
  );
}
