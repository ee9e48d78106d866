import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Text } from '@/ui';
import { LatestValues } from './LatestValues';
import { useCycleCharts } from './useCycleCharts';

/** The room is kept while the history is loading, so that what stands below doesn't move. */
const USUAL_HEIGHT = 203;

/** How long her last cycles were. */
export function CycleCharts() {
  const { t } = useI18nContext();
  const { chart, isLoading } = useCycleCharts();
  if (isLoading) return <View style={{ height: USUAL_HEIGHT }} />;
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
});
