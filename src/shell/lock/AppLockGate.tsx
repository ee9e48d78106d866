import type { ReactNode } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, HiddenWhileShut, LockOverlay, Stack, Text, useTheme } from '@/ui';
import { LoadingScreen } from '../start/LoadingScreen';
import { useAppLockGate } from './useAppLockGate';

/**
 * A start shows nothing of hers, and fetches nothing, before she has passed. From then on everything below stays as she left
 * it, with the lock screen over it.
 */
export function AppLockGate({ children }: { children: ReactNode }) {
  const { isStarting, hasOpened, isLocked, unlock } = useAppLockGate();
  const { colors } = useTheme().theme;
  if (isStarting) return <LoadingScreen />; // most people have no lock, and need not see one flash by
  if (!hasOpened) return <LockScreen onUnlock={unlock} />;
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <HiddenWhileShut>{children}</HiddenWhileShut>
      {isLocked && (
        <LockOverlay onClose={BackHandler.exitApp}>
          <LockScreen onUnlock={unlock} />
        </LockOverlay>
      )}
    </View>
  );
}

function LockScreen({ onUnlock }: { onUnlock: () => void }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <Stack gap="lg" style={[styles.fill, styles.screen, { backgroundColor: colors.background }]}>
      <Text variant="heading" accessibilityRole="header">
        Ambrel
      </Text>
      <Text style={styles.message}>{t('appLock.locked')}</Text>
      <Button title={t('appLock.unlock')} onPress={onUnlock} style={styles.button} />
    </Stack>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { alignItems: 'center', justifyContent: 'center' },
  message: { marginBottom: 24 },
  button: { minWidth: 200 },
});
