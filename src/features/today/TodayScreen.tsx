import { useI18nContext } from '@/i18n';
import { UpdateBanner } from '@/shell';
import { ScreenContainer, Skeleton, Text, useTheme } from '@/ui';
import { CycleCard } from './CycleCard';
import { useTodayContent } from './useTodayContent';

export function TodayScreen() {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const { cycleCard, isLoading, isRefreshing, refresh } = useTodayContent();

  return (
    <ScreenContainer onRefresh={refresh} refreshing={isRefreshing} style={{ gap: theme.spacing.lg }}>
      <Text variant="heading" accessibilityRole="header">
        {t('tabs.today')}
      </Text>
      <UpdateBanner />
      {isLoading && <Skeleton height={96} borderRadius={theme.borderRadius.lg} />}
      {cycleCard && <CycleCard {...cycleCard} theme={theme} />}
    </ScreenContainer>
  );
}
