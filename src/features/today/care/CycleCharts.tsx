/*
 * Draws one bar for each of the last finished cycles, with a dashed line across them at the
 * average length. useCycleCharts picks the cycles and works out average, minimum and maximum;
 * calcBarHeight turns a length into points, for the bars and the line alike. Both must go through
 * it, or the line would no longer meet the tops of average bars.
 */
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Text, useTheme, withOpacity } from '@/ui';
import { useCycleCharts } from './useCycleCharts';

/**
 * Height in points of the area that the bars grow in, without the numbers below them.
 */
const SCALE = 88;
/**
 * Takes effect once the lengths spread over more than 18 days: at 19 the shortest cycle would get
 * 2 / 23 * 88, about 7.7 points.
 */
const SMALLEST_BAR = 8;
/** Cycles that differ by a day or two shall look alike. */
const SMALLEST_RANGE = 4;
/**
 * Height of the number under a bar. The average line is raised by it too, since the bars start
 * above the numbers.
 */
const LABEL = 18;

/**
 * Bars as long as the average are the strongest, the others fainter. The keys must match the
 * values of colorScheme.
 */
const OPACITY = {
  light: { average: 1, other: 0.67, line: 0.73 },
  dark: { average: 0.8, other: 0.53, line: 0.6 },
};

/** The room is kept while the history is loading, so that what stands below doesn't move. */
const USUAL_HEIGHT = 201;

/** How long her last cycles were. */
export function CycleCharts() {
  const { t } = useI18nContext();
  const { theme, colorScheme } = useTheme();
  const { primary } = theme.colors;
  const opacity = OPACITY[colorScheme];
  const { chart, isLoading } = useCycleCharts();
  // Has to come before the check for a chart, which is null during loading as well and would give
  // up the kept room.
  if (isLoading) return <View style={{ height: USUAL_HEIGHT }} />;
  if (!chart) return null;

  const { cycles, average, min, max } = chart;
  const heightOf = (length: number) => calcBarHeight({ length, min, max });

  return (
    <Card style={styles.card}>
      <Text variant="subheading">{t('today.cycleHistory')}</Text>
      <View>
        <View
          style={[
            styles.averageLine,
            { bottom: LABEL + heightOf(average), borderColor: withOpacity(primary, opacity.line) },
          ]}
        />
        <View style={styles.bars}>
          {cycles.map(({ startDate, length }) => (
            <View key={startDate} style={styles.column}>
              <View
                style={[
                  styles.bar,
                  {
                    height: Math.max(heightOf(length), SMALLEST_BAR),
                    backgroundColor: withOpacity(
                      primary,
                      length === average ? opacity.average : opacity.other,
                    ),
                  },
                ]}
              />
              <Text variant="caption" numberOfLines={1} style={styles.length}>
                {length}
              </Text>
            </View>
          ))}
        </View>
      </View>
      <Text variant="caption" style={styles.average}>
        {t('today.avgCycleLength', { days: average })}
      </Text>
    </Card>
  );
}

/**
 * Bars don't start at zero, so that small differences show. Two days of margin are added below the
 * shortest and above the longest cycle. With 26 to 30 days the range is 4, so 26 gives 2 / 8 * 88
 * = 22, 28 gives 44 and 30 gives 66. If all are equal, the smallest range keeps the divisor at 8
 * and each bar is 22 high.
 */
function calcBarHeight({ length, min, max }: { length: number; min: number; max: number }): number {
  const range = Math.max(max - min, SMALLEST_RANGE);
  return ((length - min + 2) / (range + 4)) * SCALE;
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  averageLine: {
    position: 'absolute',
    start: 0,
    end: 0,
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 1,
    pointerEvents: 'none',
  },
  bars: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, height: SCALE + LABEL },
  column: { flex: 1, height: SCALE + LABEL, justifyContent: 'flex-end' },
  bar: { borderTopStartRadius: 4, borderTopEndRadius: 4 },
  length: { height: LABEL, lineHeight: LABEL - 2, paddingTop: 2, textAlign: 'center' },
  average: { textAlign: 'center' },
});
