/*
 * Draws a Today card of her latest cycle lengths, with the rounded numbers and the dashed average
 * left to LatestValues.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Skeleton, Text } from '@/ui';
import { LatestValues } from './LatestValues';
import { useCycleCharts } from './useCycleCharts';

/** How long her last cycles were. */
export function CycleCharts() {
  const { t } = useI18nContext();
  const { chart, isLoading } = useCycleCharts();
  // Placeholders of about the chart's size hold the card's place, so the tab doesn't jump when the
  // cycles arrive.
  if (isLoading)
    return (
      <Card style={styles.card}>
        <Skeleton width="45%" height={22} />
        <Skeleton height={108} />
        <Skeleton width="40%" height={17} style={styles.centred} />
      </Card>
    );
  // Without a chart the whole card goes, heading included, rather than standing there empty.
  if (!chart) return null;
  return (
    <Card style={styles.card}>
      <Text variant="subheading">{t('today.cycleHistory')}</Text>
      <LatestValues {...chart} leastRange={4} title={t('today.cycleHistory')} />
      <Text variant="caption" align="center">
        {t('today.avgCycleLength', { days: chart.average })}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  centred: { alignSelf: 'center' },
});
