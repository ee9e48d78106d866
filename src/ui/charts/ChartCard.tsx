import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { Card } from '../components/Card';
import type { IconName } from '../components/icon';
import { Skeleton } from '../components/Skeleton';
import { Text } from '../components/Text';
import { ErrorRetry } from '../screen/ErrorRetry';
import { useTheme } from '../theme/ThemeProvider';

export interface ChartLegendEntry {
  /** Different for each entry. */
  label: string;
  color: string;
  /** A dashed line. */
  dashed?: boolean;
  /** Single points that are marked. */
  round?: boolean;
}

export interface ChartCardProps {
  title: string;
  /** A unit, a stretch of time or an element of the caller's, at the end of the header. */
  meta?: ReactNode;
  isLoading: boolean;
  /** Its records could not be loaded: asks for them again. */
  onRetry?: () => void;
  /** There is too little to show. */
  isEmpty: boolean;
  emptyText: string;
  emptyIcon?: IconName;
  legend?: ChartLegendEntry[];
  caption?: string;
  /** The chart. */
  children: ReactNode;
}

/** The frame of a chart: its title, what stands in for it, its legend and what it means. */
export function ChartCard({
  title,
  meta,
  isLoading,
  onRetry,
  isEmpty,
  emptyText,
  emptyIcon = 'analytics-outline',
  legend = [],
  caption,
  children,
}: ChartCardProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  const hasChart = !isLoading && !onRetry && !isEmpty;
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Text variant="subheading" accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <View style={styles.meta}>
          {typeof meta === 'string' ? <Text variant="caption">{meta}</Text> : meta}
        </View>
      </View>

      {isLoading && <Skeleton height={140} borderRadius={borderRadius.md} />}
      {!isLoading && onRetry && <ErrorRetry compact onRetry={onRetry} />}
      {!isLoading && !onRetry && isEmpty && (
        <View style={[styles.empty, { paddingVertical: spacing.lg }]}>
          <Ionicons name={emptyIcon} size={34} color={colors.textSecondary} />
          <Text variant="caption" style={styles.centred}>
            {emptyText}
          </Text>
        </View>
      )}
      {hasChart && children}

      {hasChart && legend.length > 0 && (
        <View style={styles.legend}>
          {legend.map((entry) => (
            <View key={entry.label} style={styles.entry}>
              <Swatch {...entry} />
              <Text variant="caption">{entry.label}</Text>
            </View>
          ))}
        </View>
      )}
      {hasChart && !!caption && (
        <Text variant="caption" style={styles.caption}>
          {caption}
        </Text>
      )}
    </Card>
  );
}

function Swatch({ color, dashed, round }: ChartLegendEntry) {
  if (!dashed) return <View style={[styles.swatch, round && styles.round, { backgroundColor: color }]} />;
  return (
    <Svg width={14} height={2.5}>
      <Line x1={0} x2={14} y1={1.25} y2={1.25} stroke={color} strokeWidth={2.5} strokeDasharray="4 3" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, flexGrow: 1 }, // as high as a card beside it
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  title: { flexShrink: 1 },
  meta: { flexShrink: 0 },
  empty: { alignItems: 'center', gap: 8 },
  centred: { textAlign: 'center' },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 6 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  swatch: { width: 9, height: 9, borderRadius: 3 },
  round: { borderRadius: 4.5 },
  caption: { lineHeight: 17 },
});
