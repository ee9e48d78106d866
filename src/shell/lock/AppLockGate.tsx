import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Stack, Text, useCloseConfirm, useTheme } from '@/ui';
import { LoadingScreen } from '../start/LoadingScreen';
import { useAppLockGate } from './useAppLockGate';

/**
 * While the app is locked, the lock screen stands in the place of everything below. While she is away a cover lies over
 * it, so that her day doesn't flash up before the lock does.
 */
export function AppLockGate({ children }: { children: ReactNode }) {
  const { locked, isStarting, isCovered, unlock } = useAppLockGate();
  const { colors } = useTheme().theme;
  if (isStarting) return <LoadingScreen />; // most people have no lock, and need not see one flash by
  if (locked) return <LockScreen onUnlock={unlock} />;
  return (
    <>
      {children}
      {isCovered && (
        <View testID="cover" style={[StyleSheet.absoluteFill, { backgroundColor: colors.background }]} />
      )}
    </>
  );
}

function LockScreen({ onUnlock }: { onUnlock: () => void }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const closeConfirm = useCloseConfirm();
  useEffect(closeConfirm, [closeConfirm]); // a question about her records must not stand over the lock

  return (
    <Stack gap="lg" style={[styles.screen, { backgroundColor: colors.background }]}>
      <Text variant="heading" accessibilityRole="header">
        Ambrel
      </Text>
      <Text style={styles.message}>{t('appLock.locked')}</Text>
      <Button title={t('appLock.unlock')} onPress={onUnlock} style={styles.button} />
    </Stack>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  message: { marginBottom: 24 },
  button: { minWidth: 200 },
});
