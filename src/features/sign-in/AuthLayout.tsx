import { Stack } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { device } from '@/platform/device';
import { useAuthStore } from '@/session';
import { LoadingScreen } from '@/shell';
import { useTheme } from '@/ui';

const WIDEST_FORM = 480;

/** The frame of the screens before a session. On a tablet they are a column in the middle. */
export function AuthLayout() {
  const { colors } = useTheme().theme;
  const isRestoring = useAuthStore((state) => state.isLoading);

  if (isRestoring) return <LoadingScreen />; // a sign-in beside it could end up with the last user's record
  return (
    <View style={[styles.ground, { backgroundColor: colors.background }]}>
      <Stack
        screenOptions={{ headerShown: false, contentStyle: device.isTablet ? styles.column : undefined }}>
        <Stack.Screen name="login" />
        <Stack.Screen name="register" />
        <Stack.Screen name="forgot-password" />
        <Stack.Screen name="verify-email" />
        <Stack.Screen name="telegram-complete" />
      </Stack>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  column: { width: '100%', maxWidth: WIDEST_FORM, alignSelf: 'center', backgroundColor: 'transparent' },
});
