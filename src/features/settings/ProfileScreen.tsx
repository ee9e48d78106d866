import { useI18nContext } from '@/i18n';
import { Button, ScreenContainer, Text, useTheme } from '@/ui';
import { useSignOut } from './useSignOut';

export function ProfileScreen() {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const { signOut, isSigningOut } = useSignOut();

  return (
    <ScreenContainer style={{ gap: theme.spacing.lg }}>
      <Text variant="heading" accessibilityRole="header">
        {t('tabs.settings')}
      </Text>
      <Button title={t('profile.logout')} variant="outline" loading={isSigningOut} onPress={signOut} />
    </ScreenContainer>
  );
}
