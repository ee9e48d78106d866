import type { CalendarDay } from '@ambrel/api-client';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';

import { Text, useIsTablet, withOpacity, type Theme } from '@/ui';
import { dayLook, OUTSIDE_OPACITY, outsideLook } from './dayLook';
import { useSpokenDay } from './useSpokenDay';

export interface DayCellProps {
  /** The calendar day. */
  day: string;
  isToday: boolean;
  isSelected: boolean;
  /** A day of the month before or after. */
  isOutsideMonth?: boolean;
  calendarDay: CalendarDay | undefined;
  isMarked?: boolean;
  /** Both get the day, so that one handler serves a whole month and no cell renders for a new one. */
  onPress?: (day: string) => void;
  onLongPress?: (day: string) => void;
  theme: Theme;
}

/**
 * One day of a month: a circle that tells by fill, ring and marks what is known and what is expected of it. Takes a seventh
 * of its week.
 */
export const DayCell = memo(function DayCell({
  day,
  isToday,
  isSelected,
  isOutsideMonth = false,
  calendarDay,
  isMarked,
  onPress,
  onLongPress,
  theme,
}: DayCellProps) {
  const { colors, typography, borderRadius } = theme;
  const isTablet = useIsTablet();
  const label = useSpokenDay({ day, calendarDay, isToday });
  const ownLook = dayLook({ calendarDay, isToday, isSelected, isMarked }, theme);
  const look = isOutsideMonth ? outsideLook(ownLook, theme) : ownLook;
  const outside = (color: string) => (isOutsideMonth ? withOpacity(color, OUTSIDE_OPACITY) : color);
  const markOf = (color: string) => (isSelected ? colors.background : outside(color));

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected: isSelected }}
      aria-selected={isSelected}
      delayLongPress={300}
      onPress={onPress && (() => onPress(day))}
      onLongPress={onLongPress && (() => onLongPress(day))}
      style={[styles.cell, isTablet && styles.roomyCell]}>
      <View
        style={[
          styles.circle,
          {
            borderRadius: borderRadius.full,
            backgroundColor: look.fill,
            borderColor: look.ring ?? 'transparent',
          },
          look.isDashed && styles.dashed,
        ]}>
        <Text
          maxFontSizeMultiplier={1.3}
          style={[
            styles.number,
            { color: look.text, fontFamily: look.isBold ? typography.fontFamilyBold : typography.fontFamily },
            look.isBold && styles.bold,
          ]}>
          {calendarDay?.isOvulation && !isSelected ? 'OV' : Number(day.slice(8))}
        </Text>
        {hasAnySummaryData(calendarDay) && (
          <View style={[styles.dot, { backgroundColor: markOf(colors.text) }]} />
        )}
        {calendarDay?.log?.hasSexualActivity && <CornerHeart color={outside(colors.period)} />}
        {calendarDay?.hasLog && calendarDay.log?.hasContraceptionIntake && (
          <PillIcon color={markOf(colors.primary)} />
        )}
      </View>
    </Pressable>
  );
});

/** The pill and the heart have marks of their own. */
function hasAnySummaryData(calendarDay: CalendarDay | undefined): boolean {
  const { hasLog, log } = calendarDay ?? {};
  if (!hasLog || !log) return false;
  const { bleedingIntensity, temperature, hasMoods, hasSymptoms, hasTestPhotos } = log;
  return Boolean(bleedingIntensity || hasMoods || hasSymptoms || hasTestPhotos || temperature !== null);
}

const HEART =
  'M12 21.35l-1.45-1.32C5.4 15.36 2 12.28 2 8.5 2 5.42 4.42 3 7.5 3c1.74 0 3.41.81 4.5 2.09C13.09 3.81 14.76 3 16.5 3 19.58 3 22 5.42 22 8.5c0 3.78-3.4 6.86-8.55 11.54L12 21.35z';

const CornerHeart = ({ color }: { color: string }) => (
  <View style={styles.heart}>
    <Svg width={16} height={16} viewBox="0 0 24 24">
      <Path d={HEART} fill={color} />
    </Svg>
  </View>
);

const PillIcon = ({ color }: { color: string }) => (
  <View style={styles.pill}>
    <Svg width={9} height={9} viewBox="2 4 28 22">
      <Rect
        x={4}
        y={10}
        width={24}
        height={10}
        rx={5}
        fill={color}
        fillOpacity={0.45}
        transform="rotate(-35 16 15)"
      />
      <Path d="M16 10H9a5 5 0 000 10h7z" fill={color} transform="rotate(-35 16 15)" />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  cell: { flex: 1 },
  roomyCell: { minHeight: 48, justifyContent: 'center' },
  circle: { width: '100%', aspectRatio: 1, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  dashed: { borderStyle: 'dashed' },
  number: { fontVariant: ['tabular-nums'] },
  bold: { fontWeight: '700' },
  dot: { position: 'absolute', top: 2, width: 4, height: 4, borderRadius: 2 },
  heart: { position: 'absolute', top: -5, end: -5 },
  pill: { position: 'absolute', bottom: -1 },
});
