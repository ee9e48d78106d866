import { Redirect, Stack } from 'expo-router';

import { device } from '@/platform/device';
import { useAuthStore, useUser } from '@/session';
import { useTheme } from '@/ui';
import { AppGateProvider } from './gate/AppGateProvider';
import { ConsentWall } from './gate/ConsentWall';
import { LoginCodeModal } from './notifications/LoginCodeModal';
import { useNotificationBadge } from './notifications/useNotificationBadge';
import { usePushNotifications } from './notifications/usePushNotifications';
import { guardScreen } from './screenLayouts';
import { LoadingScreen } from './start/LoadingScreen';
import { useNewDay } from './useNewDay';
import { useReturnWithPicture } from './useReturnWithPicture';

export const unstable_settings = { initialRouteName: '(tabs)' };

/** Rise over the tabs: cards on a phone, full-screen modals on a tablet. */
const RISING_SCREENS = [
  'partner-detail',
  'partner-sharing',
  'notifications',
  'medication/[id]',
  'medications/archive',
  'add-medication',
  'contraception/index',
  'contraception/[id]',
  'contraception/edit',
  'notification-settings',
  'log',
  'log-field-settings',
  'partner-management',
  'leaderboard',
  'kick-counter',
  'contraction-timer',
  'mood-check',
  'mood-check-history',
  'bump-photos',
  'pregnancy-checklist',
  'weight-corridor',
  'mbti-test',
];

const SHEETS = ['smart-log', 'edit-name', 'dev-palette'];

/** Lets in who is signed in and has finished onboarding, and sends everyone else where they belong. */
export function AppLayout() {
  const isLoading = useAuthStore((state) => state.isLoading);
  const isAuthenticated = useAuthStore((state) => state.isAuthenticated);
  const userId = useAuthStore((state) => state.userId);
  const user = useUser();

  if (isLoading) return <LoadingScreen />;
  if (!isAuthenticated) return <Redirect href="/(auth)/login" />;
  if (user && !user.onboardingCompletedAt) return <Redirect href="/(onboarding)/language" />;

  return <SignedInArea key={userId} />; // another account finds no screen with what the last one typed
}

/** A piece of its own, so that nothing here starts earlier: the system asks about notifications only once. */
function SignedInArea() {
  usePushNotifications();
  useNotificationBadge();
  useReturnWithPicture();
  useNewDay();
  return (
    <AppGateProvider>
      <ConsentWall />
      <LoginCodeModal />
      <Screens />
    </AppGateProvider>
  );
}

function Screens() {
  const { theme } = useTheme();
  const presentation = device.isTablet ? 'fullScreenModal' : 'card';
  return (
    <Stack
      screenLayout={guardScreen}
      screenOptions={{
        headerShown: false,
        animation: 'slide_from_right',
        animationDuration: 220,
        contentStyle: { backgroundColor: theme.colors.background },
      }}>
      <Stack.Screen name="(tabs)" options={{ presentation }} />
      {RISING_SCREENS.map((name) => (
        <Stack.Screen key={name} name={name} options={{ presentation, animation: 'fade_from_bottom' }} />
      ))}
      {SHEETS.map((name) => (
        <Stack.Screen key={name} name={name} options={{ presentation: 'modal' }} />
      ))}
    </Stack>
  );
}
