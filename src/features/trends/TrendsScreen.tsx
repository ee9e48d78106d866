import { useRefreshAll } from '@ambrel/api-client';
import { useEffect, type ComponentType } from 'react';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { ScreenContainer, Stack, Text } from '@/ui';
import { CardGrid } from './CardGrid';
import { CycleLengthCard } from './cycle-length/CycleLengthCard';
import { SymptomFrequencyCard } from './frequency/SymptomFrequencyCard';
import { MoodWeightCard } from './mood-weight/MoodWeightCard';
import { PartnerTrends } from './partner/PartnerTrends';
import { CustomizeCard } from './shown/CustomizeCard';
import { TREND_CHART_ORDER, TrendChart, useTrendsStore } from './shown/useTrendsStore';
import { BbtChartCard } from './temperature/BbtChartCard';

/** What her months have in common. A man sees what a woman he follows shares. */
export function TrendsScreen() {
  const { t } = useI18nContext();
  const { isMale } = useRole();
  const { refresh, refreshing } = useRefreshAll();
  return (
    <ScreenContainer onRefresh={refresh} refreshing={refreshing} width="charts">
      <Stack gap="xs" style={styles.header}>
        <Text variant="heading" accessibilityRole="header">
          {t('trends.title')}
        </Text>
        <Text variant="caption">{t(isMale ? 'trends.partner.subtitle' : 'trends.subtitle')}</Text>
      </Stack>
      {isMale ? <PartnerTrends /> : <OwnTrends />}
    </ScreenContainer>
  );
}

const CARDS: Record<TrendChart, ComponentType> = {
  [TrendChart.BBT]: BbtChartCard,
  [TrendChart.CYCLE_LENGTH]: CycleLengthCard,
  [TrendChart.SYMPTOMS]: SymptomFrequencyCard,
  [TrendChart.MOOD_WEIGHT]: MoodWeightCard,
};

function OwnTrends() {
  const visibility = useTrendsStore((state) => state.visibility);
  const hydrate = useTrendsStore((state) => state.hydrate);
  useEffect(() => void hydrate(), [hydrate]);

  return (
    <CardGrid animated>
      {TREND_CHART_ORDER.filter((chart) => visibility[chart]).map((chart) => {
        const ChartCard = CARDS[chart];
        return <ChartCard key={chart} />;
      })}
      <CustomizeCard />
    </CardGrid>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: 16 },
});
