import { ActivityIndicator, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, ScreenContainer, Stack, Text, useTheme } from '@/ui';
import { useTelegramAuthCallback } from './useTelegramAuthCallback';

/** Where a login that Telegram has signed enters the app. */
export function TelegramAuthCallbackScreen() {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const { error, handleGoToLogin } = useTelegramAuthCallback();

  return (
    <ScreenContainer>
      <Stack gap="md" style={styles.middle}>
        {error === '' ? (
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
            <Button title={t('auth.telegram.goToLogin')} onPress={handleGoToLogin} />
          </>
        )}
      </Stack>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
