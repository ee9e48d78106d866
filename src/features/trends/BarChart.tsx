import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { Text, useTheme, withOpacity } from '@/ui';

interface BarChartProps {
  /** From the start edge on. Their days tell them apart. */
  bars: { date: string; value: number }[];
  /** A dashed line. Bars that reach it exactly stand out. */
  average: number;
  /** Values that lie closer together are no trend, and should not look like one. */
  leastRange: number;
}

/** How a few values compare, each with its number below. */
export function BarChart({ bars, average, leastRange }: BarChartProps) {
  const { theme, colorScheme } = useTheme();
  const { primary } = theme.colors;
  const opacity = OPACITIES[colorScheme];
  const isCrowded = bars.length > MAX_NUMBERS; // then only every second one has room for its number

  const values = bars.map(({ value }) => value);
  const lowest = Math.min(...values);
  const range = Math.max(Math.max(...values) - lowest, leastRange);
  // room below the lowest value, so that it still has a bar, and above the highest
  const heightOf = (value: number) => ((value - lowest + 2) / (range + 4)) * FULL_HEIGHT;

  return (
    <View style={styles.chart}>
      <Svg height={1} style={[styles.average, { bottom: NUMBER_HEIGHT + heightOf(average) }]}>
        <Line
          x1="0"
          x2="100%"
          y1={0.5}
          y2={0.5}
          stroke={withOpacity(primary, opacity.line)}
          strokeDasharray="4 4"
        />
      </Svg>
      {bars.map(({ date, value }, place) => (
        <View key={date} style={styles.column}>
          <View
            style={[
              styles.bar,
              {
                height: heightOf(value),
                backgroundColor: withOpacity(primary, value === average ? opacity.strong : opacity.soft),
              },
            ]}
          />
          <Text variant="caption" allowFontScaling={false} style={styles.number}>
            {!isCrowded || (bars.length - place) % 2 === 1 ? value : ''}
          </Text>
        </View>
      ))}
    </View>
  );
}

const MAX_NUMBERS = 8;
const FULL_HEIGHT = 88;
const NUMBER_HEIGHT = 20;

const OPACITIES = {
  light: { strong: 1, soft: 0.67, line: 0.73 },
  dark: { strong: 0.8, soft: 0.53, line: 0.6 },
};

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, height: FULL_HEIGHT + NUMBER_HEIGHT },
  average: { position: 'absolute', start: 0, end: 0, width: '100%', pointerEvents: 'none' },
  column: { flex: 1 },
  bar: { minHeight: 8, borderTopStartRadius: 4, borderTopEndRadius: 4 },
  number: { width: 48, marginTop: 2, height: NUMBER_HEIGHT - 2, alignSelf: 'center', textAlign: 'center' },
});
