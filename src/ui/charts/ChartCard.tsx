import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';

import { Card } from '../components/Card';
import { Glyph, type IconName } from '../components/Icon';
import { Skeleton } from '../components/Skeleton';
import { SkeletonText } from '../components/SkeletonText';
import { Row, Stack } from '../components/Stack';
import { Text } from '../components/Text';
import { ErrorRetry } from '../screen/ErrorRetry';
import { Place } from '../screen/Place';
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
    <Place name={title} style={styles.place}>
      <Card style={styles.card}>
        <Row gap="sm" justify="space-between">
          <Text variant="subheading" accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <View style={styles.meta}>
            {typeof meta === 'string' ? <Text variant="caption">{meta}</Text> : meta}
          </View>
        </Row>

        {isLoading && (
          <>
            <Skeleton height={CHART_HEIGHT} borderRadius={borderRadius.md} style={styles.standIn} />
            {legend.length > 0 && <Skeleton width="40%" height={17} />}
            {!!caption && <SkeletonText lines={2} gap={6} />}
          </>
        )}
        {!isLoading && onRetry && <ErrorRetry compact onRetry={onRetry} />}
        {!isLoading && !onRetry && isEmpty && (
          <Stack gap="sm" style={[styles.empty, { paddingVertical: spacing.lg }]}>
            <Glyph name={emptyIcon} size={34} color={colors.textSecondary} />
            <Text variant="caption" align="center">
              {emptyText}
            </Text>
          </Stack>
        )}
        {hasChart && children}

        {hasChart && legend.length > 0 && (
          <Row wrap style={styles.legend}>
            {legend.map((entry) => (
              <Row key={entry.label} gap={6}>
                <Swatch {...entry} />
                <Text variant="caption">{entry.label}</Text>
              </Row>
            ))}
          </Row>
        )}
        {hasChart && !!caption && (
          <Text variant="caption" style={styles.caption}>
            {caption}
          </Text>
        )}
      </Card>
    </Place>
  );
}

function Swatch({ color, dashed, round }: ChartLegendEntry) {
  if (!dashed) return <View style={[styles.swatch, round && styles.round, { backgroundColor: color }]} />;
  return (
    <Svg aria-hidden width={14} height={2.5}>
      <Line x1={0} x2={14} y1={1.25} y2={1.25} stroke={color} strokeWidth={2.5} strokeDasharray="4 3" />
    </Svg>
  );
}

/** So much is kept for a chart, and for what is said in place of one. */
const CHART_HEIGHT = 140;

const styles = StyleSheet.create({
  place: { flexGrow: 1 }, // as high as a card beside it
  card: { gap: 12, flexGrow: 1 },
  standIn: { flexShrink: 1 }, // her chart may have been lower
  title: { flexShrink: 1 },
  meta: { flexShrink: 0 },
  empty: { minHeight: CHART_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  legend: { columnGap: 14, rowGap: 6 },
  swatch: { width: 9, height: 9, borderRadius: 3 },
  round: { borderRadius: 4.5 },
  caption: { lineHeight: 17 },
});
