import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { FormMessage, Text, useTheme } from '@/ui';
import { GoogleIcon } from './GoogleIcon';
import { useGoogleLoginButton } from './useGoogleLoginButton';

export function GoogleLoginButton() {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  const { handlePress, isLoading, error, isAvailable } = useGoogleLoginButton();

  if (!isAvailable) return null;
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('auth.continueWithGoogle')}
        accessibilityState={{ disabled: isLoading, busy: isLoading }}
        disabled={isLoading}
        onPress={handlePress}
        style={({ pressed }) => [
          styles.button,
          {
            backgroundColor: pressed ? colors.surface : colors.background,
            borderColor: colors.border,
            borderRadius: borderRadius.md,
          },
          isLoading && styles.busy,
        ]}>
        <GoogleIcon size={20} />
        <Text style={styles.title}>{t('auth.continueWithGoogle')}</Text>
      </Pressable>
      <FormMessage text={error} style={styles.error} />
    </View>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderWidth: 1,
  },
  busy: { opacity: 0.6 },
  title: { fontWeight: '600', flexShrink: 1 },
  error: { marginTop: 4, textAlign: 'center' },
});
