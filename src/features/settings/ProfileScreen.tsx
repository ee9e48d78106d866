import { GoalSection } from '@/features/pregnancy';
import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { Button, ScreenContainer, Text, useTheme } from '@/ui';
import { useSignOut } from './useSignOut';

export function ProfileScreen() {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const { isMale } = useRole();
  const { signOut, isSigningOut } = useSignOut();

  return (
    <ScreenContainer style={{ gap: theme.spacing.lg }}>
      <Text variant="heading" accessibilityRole="header">
        {t('tabs.settings')}
      </Text>
      {!isMale && <GoalSection />}
      <Button title={t('profile.logout')} variant="outline" loading={isSigningOut} onPress={signOut} />
    </ScreenContainer>
  );
}
