/*
 * Lists a switch for each chart in TREND_CHART_ORDER. A switch keeps no state of its own: it reads
 * its flag from the trends store and flips it there, so whatever else reads the store follows at
 * once.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Card,
  Divider,
  IconBadge,
  Text,
  ToggleLine,
  ToggleMark,
  useTheme,
  type IconName,
  type ThemeColors,
} from '@/ui';
import { TREND_CHART_ORDER, TrendChart, useTrendsStore } from './useTrendsStore';

/**
 * The Record makes the compiler ask for a look when a chart is added. TREND_CHART_ORDER has no
 * such check, and a chart left out there gets no switch.
 */
const LOOKS: Record<TrendChart, { icon: IconName; tint: keyof ThemeColors }> = {
  [TrendChart.BBT]: { icon: 'thermometer-outline', tint: 'primary' },
  [TrendChart.CYCLE_LENGTH]: { icon: 'repeat-outline', tint: 'primaryLight' },
  [TrendChart.SYMPTOMS]: { icon: 'bandage-outline', tint: 'period' },
  [TrendChart.MOOD_WEIGHT]: { icon: 'heart-outline', tint: 'fertile' },
};

/** Chooses the charts of the screen that it stands on. */
export function CustomizeCard() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // Each chart but the first has a divider above it, so four charts have three. The Fragment
  // carries the key for both.
  return (
    <Card style={[styles.card, { gap: spacing.md }]}>
      <View>
        <Text variant="subheading" accessibilityRole="header">
          {t('trends.customize.title')}
        </Text>
        <Text variant="caption">{t('trends.customize.subtitle')}</Text>
      </View>
      {TREND_CHART_ORDER.map((chart, place) => (
        <Fragment key={chart}>
          {place > 0 && <Divider />}
          <ChartSwitch chart={chart} />
        </Fragment>
      ))}
    </Card>
  );
}

function ChartSwitch({ chart }: { chart: TrendChart }) {
  const { t } = useI18nContext();
  const { colors, typography } = useTheme().theme;
  // Selecting only this flag spares the row a render when another chart is switched.
  const isShown = useTrendsStore(({ visibility }) => visibility[chart]);
  const toggleChart = useTrendsStore((state) => state.toggleChart);
  const { icon, tint } = LOOKS[chart];
  // The enum value is part of the translation key, as in trends.customize.cycleLength.name, so
  // changing it means changing the texts as well.
  const name = t(`trends.customize.${chart}.name`);
  // The handler ignores the value it may be given, since toggleChart flips what the store holds.
  return (
    <ToggleLine
      accessibilityLabel={name}
      value={isShown}
      onValueChange={() => toggleChart(chart)}
      style={styles.row}>
      <IconBadge icon={icon} color={colors[tint]} backgroundColor={`${colors[tint]}22`} />
      <View style={styles.texts}>
        <Text style={[styles.name, { fontFamily: typography.fontFamilyBold }]}>{name}</Text>
        <Text variant="caption">{t(`trends.customize.${chart}.desc`)}</Text>
      </View>
      <ToggleMark value={isShown} />
    </ToggleLine>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  name: { fontWeight: '700' },
});
