import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { Card, EmptyState, type Theme } from '@/ui';

/** The whole Today tab of a woman without a cycle. She enters her first period in the calendar. */
export function NoCycleCard({ theme }: { theme: Theme }) {
  const { t } = useI18nContext();
  const router = useRouter();
  return (
    <Card style={{ borderRadius: theme.borderRadius.lg }}>
      <EmptyState
        icon="water-outline"
        title={t('today.startTracking')}
        message={t('today.startTrackingBody')}
        actionLabel={t('today.startCycleToday')}
        onAction={() => router.push('/(app)/(tabs)/calendar')}
      />
    </Card>
  );
}
