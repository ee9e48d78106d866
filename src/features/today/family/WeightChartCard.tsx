/*
 * Draws her latest weights as bars, with a dashed line at their average. The hook
 * useWeightChartCard supplies the bars with their heights already worked out, the oldest first, or
 * null when there is no weight. This code places them above a strip for the numbers, and the line
 * has to be raised by the height of that strip.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { useI18nContext } from '@/i18n';
import { Card, Skeleton, Text, useTheme, withOpacity } from '@/ui';
import { useWeightChartCard } from './useWeightChartCard';

/** Her latest weights. */
export function WeightChartCard() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { chart, isLoading } = useWeightChartCard();

  if (isLoading) return <WeightChartPlaceholder />;
  return (
    <Card style={{ gap: spacing.sm }}>
      <Text variant="subheading">{t('today.weightTrend')}</Text>
      {chart && <WeightChart {...chart} />}
      <Text variant="caption" style={styles.centred}>
        {chart ? t('today.weightAvg', { kg: chart.average }) : t('today.weightEmpty')}
      </Text>
    </Card>
  );
}

/**
 * Taken from the hook's result without its null, so the two cannot drift apart.
 */
type WeightChartProps = NonNullable<ReturnType<typeof useWeightChartCard>['chart']>;

function WeightChart({ bars, averageHeight }: WeightChartProps) {
  const { theme, colorScheme } = useTheme();
  const { primary } = theme.colors;
  const opacity = OPACITIES[colorScheme];
  const isCrowded = bars.length > 7; // then only every second weight has room for its number

  // Counting from the end keeps the number of the newest weight. With 14 bars, place 13 gives 14 -
  // 13 = 1, which is odd and shown, while place 0 gives 14 and stays blank. The blank text still
  // takes its height, so all bars stand on one level. Font scaling is off because that height is
  // fixed.
  return (
    <View style={styles.chart}>
      {bars.map(({ date, weight, height, isAverage }, place) => (
        <View key={date} style={styles.column}>
          <View
            style={[
              styles.bar,
              { height, backgroundColor: withOpacity(primary, isAverage ? opacity.strong : opacity.soft) },
            ]}
          />
          <Text variant="caption" allowFontScaling={false} style={styles.number}>
            {!isCrowded || (bars.length - place) % 2 === 1 ? weight : ''}
          </Text>
        </View>
      ))}
      <Svg height={1} style={[styles.average, { bottom: NUMBER_HEIGHT + averageHeight }]}>
        <Line
          x1="0"
          x2="100%"
          y1={0.5}
          y2={0.5}
          stroke={withOpacity(primary, opacity.line)}
          strokeDasharray="4 4"
        />
      </Svg>
    </View>
  );
}

/**
 * Uses the same chart style as the real bars, so the height stays the same when they arrive. The
 * heights also serve as keys and must therefore differ from one another.
 */
function WeightChartPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.sm }}>
      <Skeleton height={20} width="40%" />
      <View style={styles.chart}>
        {[32, 44, 38, 56, 50, 68, 76].map((height) => (
          <View key={height} style={styles.column}>
            <Skeleton height={height} />
          </View>
        ))}
      </View>
      <Skeleton height={14} width={120} style={styles.centred} />
    </Card>
  );
}

/**
 * The whole strip below a bar: the number's margin of 2 and its height of 18. Together with the 88
 * that the hook scales the bars to, it makes up the chart's 108.
 */
const NUMBER_HEIGHT = 20;

/**
 * Strong is for a day whose weight equals the rounded average, soft for the other bars.
 */
const OPACITIES = {
  light: { strong: 1, soft: 0.67, line: 0.73 },
  dark: { strong: 0.8, soft: 0.53, line: 0.6 },
};

const styles = StyleSheet.create({
  centred: { alignSelf: 'center', textAlign: 'center' },
  chart: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, height: 108 },
  column: { flex: 1 },
  number: {
    width: 48,
    marginTop: 2,
    height: NUMBER_HEIGHT - 2,
    alignSelf: 'center',
    textAlign: 'center',
  },
  bar: { minHeight: 8, borderTopStartRadius: 4, borderTopEndRadius: 4 },
  average: { position: 'absolute', start: 0, end: 0, width: '100%', pointerEvents: 'none' },
});
