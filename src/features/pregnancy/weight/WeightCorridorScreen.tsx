/*
 * Puts the weight corridor chart under a header with its title; the chart does its own loading and
 * retrying.
 */
import { useI18nContext } from '@/i18n';
import { ScreenContainer, ScreenHeader } from '@/ui';
import { WeightCorridorChart } from './WeightCorridorChart';

export function WeightCorridorScreen() {
  const { t } = useI18nContext();
  return (
    <ScreenContainer header={<ScreenHeader title={t('weightChart.title')} />}>
      <WeightCorridorChart />
    </ScreenContainer>
  );
}
