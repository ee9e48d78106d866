/*
 * Draws the latest logged weights with their average below. The hook turns the logs into `chart`;
 * this side tells apart loading, a failed load, and logs that hold no weight.
 */
import { StyleSheet, View } from 'react-native';

import { LatestValues } from '@/features/trends';
import { useI18nContext } from '@/i18n';
import { Card, Row, Skeleton, Text, useTheme } from '@/ui';
import { useWeightChartCard } from './useWeightChartCard';

/** Her latest weights. */
export function WeightChartCard() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { chart, isLoading, hasFailed } = useWeightChartCard();

  if (isLoading) return <WeightChartPlaceholder />;
  // A failed load leaves `chart` null too, so without this step the card would claim that there
  // are no weights.
  if (hasFailed) return null; // she may well have logged her weight
  // From here a null `chart` means that the logs did load: the heading stays, and a sentence takes
  // the place of the chart.
  return (
    <Card style={{ gap: spacing.sm }}>
      <Text variant="subheading">{t('today.weightTrend')}</Text>
      {chart && <LatestValues {...chart} leastRange={2} title={t('today.weightTrend')} />}
      <Text variant="caption" style={styles.centred}>
        {chart ? t('today.weightAvg', { kg: chart.average }) : t('today.weightEmpty')}
      </Text>
    </Card>
  );
}

/**
 * Each height serves as its bar's key, so the seven must differ, and the tallest, 76, has to fit
 * the row's 108.
 */
function WeightChartPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.sm }}>
      <Skeleton height={20} width="40%" />
      <Row gap={6} align="flex-end" style={styles.bars}>
        {[32, 44, 38, 56, 50, 68, 76].map((height) => (
          <View key={height} style={styles.bar}>
            <Skeleton height={height} />
          </View>
        ))}
      </Row>
      <Skeleton height={14} width={120} style={styles.centred} />
    </Card>
  );
}

const styles = StyleSheet.create({
  centred: { alignSelf: 'center', textAlign: 'center' },
  bars: { height: 108 },
  bar: { flex: 1 },
});
