import { ApiProvider, reportAppFocus } from '@ambrel/api-client';
import { Stack } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { EnumTranslationProvider, I18nProvider } from '@/i18n';
import { onAppStateChange } from '@/platform/appState';
import { crashReporter } from '@/platform/crashReporter';
import { KeyboardProvider } from '@/platform/keyboard';
import { lastTime } from '@/platform/lastTime';
import { splashScreen } from '@/platform/splashScreen';
import { AuthProvider, beginSession } from '@/session';
import { ConfirmProvider, ErrorBoundary, SnackbarProvider, TabletProvider, ThemeProvider } from '@/ui';
import { readAppLockFlag } from '../lock/appLockFlag';
import { AppLockGate } from '../lock/AppLockGate';
import { useThemePersistence } from '../theme/useThemePersistence';
import { NetworkErrorBanner } from './NetworkErrorBanner';

const MAX_SPLASH_MS = 8000;

splashScreen.keep();
setTimeout(splashScreen.hide, MAX_SPLASH_MS); // whatever goes wrong below, the splash screen leaves

// Read while the look is read, which the first frame has to wait for anyway.
beginSession();
void readAppLockFlag();
void lastTime.read();

export const unstable_settings = { initialRouteName: 'index' };

export const RootLayout = crashReporter.wrap(function RootLayout() {
  return (
    <TabletProvider>
      <GestureHandlerRootView style={styles.fill}>
        <SafeAreaProvider>
          <KeyboardProvider>
            <ApiProvider>
              <AppContent />
            </ApiProvider>
          </KeyboardProvider>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </TabletProvider>
  );
});

/**
 * Renders nothing until the look is known, and shows nothing until the layout has its direction, so that the first frame is
 * the right one. The order of the providers matters: the session can use the cache and the theme, the language can use the
 * session.
 */
function AppContent() {
  const { resolvedColorScheme, preferences, persistPreferences, isLoading } = useThemePersistence();

  useEffect(() => onAppStateChange((state) => reportAppFocus(state === 'active')), []);

  if (isLoading) return null;
  return (
    <ThemeProvider
      colorScheme={resolvedColorScheme}
      preferences={preferences}
      onPreferencesChange={persistPreferences}>
      <SnackbarProvider>
        <ConfirmProvider>
          <AuthProvider>
            <I18nProvider onReady={splashScreen.hide}>
              <EnumTranslationProvider>
                <AppLockGate>
                  <ErrorBoundary>
                    <NetworkErrorBanner />
                    <StatusBar style={resolvedColorScheme === 'dark' ? 'light' : 'dark'} />
                    <RootStack />
                  </ErrorBoundary>
                </AppLockGate>
              </EnumTranslationProvider>
            </I18nProvider>
          </AuthProvider>
        </ConfirmProvider>
      </SnackbarProvider>
    </ThemeProvider>
  );
}

function RootStack() {
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Screen name="index" />
      <Stack.Screen name="(auth)" />
      <Stack.Screen name="(app)" />
      <Stack.Screen name="invite/[code]" />
      <Stack.Screen name="auth/telegram" />
    </Stack>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
