import { Redirect, Stack, useSegments } from 'expo-router';
import { useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

import { device } from '@/platform/device';
import { useAuthStore, useOnboardingStore, useUser } from '@/session';
import { LoadingScreen } from '@/shell';
import { columnOf, useTheme } from '@/ui';

const FIRST_STEPS = ['language', 'gender'];

/**
 * The questions of a new account, one calm screen after the other. Who has answered them goes on to the app, and no link
 * brings her back: new answers would end a pregnancy without a question.
 */
export function OnboardingLayout() {
  const { colors } = useTheme().theme;
  const isLoading = useAuthStore((state) => state.isLoading);
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);
  const isDone = Boolean(useUser()?.onboardingCompletedAt);
  const isCutOff = useCutOff();

  if (isLoading) return <LoadingScreen />;
  if (!isAuthenticated) return <Redirect href="/(auth)/login" />;
  if (isDone) return <Redirect href="/(app)/(tabs)/today" />;
  if (isCutOff) return <Redirect href="/(onboarding)/language" />;
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <Stack
        screenOptions={{
          headerShown: false,
          animation: 'slide_from_right',
          contentStyle: { backgroundColor: colors.background },
        }}
        screenLayout={device.isTablet ? Column : undefined}
      />
    </View>
  );
}

/** Lines as wide as a tablet would be hard to follow. */
const Column = ({ children }: { children: ReactElement }) => <View style={styles.column}>{children}</View>;

/** The answers live in memory. Whoever arrives in the middle without any, after a restart, begins again. */
function useCutOff(): boolean {
  const step = useSegments().at(-1) ?? '';
  const hasAnswers = useOnboardingStore((state) => state.data.gender !== undefined);
  const [isCutOff] = useState(!hasAnswers && !FIRST_STEPS.includes(step));
  return isCutOff && !hasAnswers && !FIRST_STEPS.includes(step);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  column: { flex: 1, ...columnOf('form') },
});
