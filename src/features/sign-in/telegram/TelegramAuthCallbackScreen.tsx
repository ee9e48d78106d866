import { ActivityIndicator, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { LoadingScreen } from '@/shell';
import { Button, ScreenContainer, Stack, Text, useTheme } from '@/ui';
import { useTelegramAuthCallback } from './useTelegramAuthCallback';

/** Where a login that Telegram has signed enters the app. */
export function TelegramAuthCallbackScreen() {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const { name, isAsking, isRestoring, error, handleContinue, ...callback } = useTelegramAuthCallback();
  const wayOut = t(callback.isSignedIn ? 'invite.goToApp' : 'auth.telegram.goToLogin');

  if (isRestoring) return <LoadingScreen />;
  return (
    <ScreenContainer>
      <Stack gap="md" style={styles.middle}>
        {isAsking ? (
          <>
            <Text variant="heading" accessibilityRole="header" align="center">
              {t('auth.telegramHi', { name })}
            </Text>
            <Button title={t('auth.continueWithTelegram')} onPress={handleContinue} />
            <Button title={wayOut} variant="ghost" onPress={callback.handleLeave} />
          </>
        ) : error === '' ? (
          <>
            <ActivityIndicator size="large" color={colors.primary} />
            <Text color="textSecondary">{t('auth.telegram.signingIn')}</Text>
          </>
        ) : (
          <>
            <Text variant="heading" accessibilityRole="header">
              {t('auth.telegram.loginFailed')}
            </Text>
            <Text color="error" accessibilityLiveRegion="polite" align="center">
              {error}
            </Text>
            <Button title={wayOut} onPress={callback.handleLeave} />
          </>
        )}
      </Stack>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
