import type { CalendarDay } from '@ambrel/api-client';
import { CyclePhase, dateInWords, dateOfDay } from '@ambrel/domain';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  DayCell,
  getLeadingDates,
  getMonthDays,
  getTrailingDates,
  getWeekdayKeys,
  type Month,
} from '@/features/calendar';
import { useI18nContext } from '@/i18n';
import { Text, useTheme } from '@/ui';

const GAP = 4;

interface MonthBlockProps {
  month: Month;
  firstDayOfWeek: number;
  todayStr: string;
  bleedingDays: string[];
  onToggle: (day: string) => void;
}

/** A month whose days can be marked as days of a period. */
export const MonthBlock = memo(function MonthBlock(props: MonthBlockProps) {
  const { month, firstDayOfWeek, todayStr, bleedingDays, onToggle } = props;
  const { t, locale } = useI18nContext();
  const { theme } = useTheme();
  const [size, setSize] = useState(0);

  const days = getMonthDays(month);
  const grid = { ...month, firstDayOfWeek };
  const name = dateInWords(dateOfDay(days[0]!), locale, { month: 'long' });
  const isInMonth = new Set(days);
  return (
    <View
      style={styles.block}
      onLayout={({ nativeEvent }) => setSize(Math.floor((nativeEvent.layout.width - 6 * GAP) / 7))}>
      <Text variant="subheading" accessibilityRole="header">
        {`${name.charAt(0).toLocaleUpperCase(locale)}${name.slice(1)} ${month.year}`}
      </Text>
      <View style={styles.grid}>
        {getWeekdayKeys(firstDayOfWeek).map((key) => (
          <Text key={key} variant="label" color="textSecondary" style={[styles.weekday, { width: size }]}>
            {t(key)}
          </Text>
        ))}
        {[...getLeadingDates(grid), ...days, ...getTrailingDates(grid)].map((day) => (
          <View key={day} style={day > todayStr && styles.toCome}>
            <DayCell
              day={day}
              isToday={day === todayStr && isInMonth.has(day)}
              isSelected={false}
              isOutsideMonth={!isInMonth.has(day)}
              calendarDay={bleedingDays.includes(day) ? markedDay(day) : undefined}
              onPress={onToggle}
              theme={theme}
              size={size}
            />
          </View>
        ))}
      </View>
    </View>
  );
});

const markedDays = new Map<string, CalendarDay>();

/** The same record for the same day, or its cell would render at every tap. */
function markedDay(date: string): CalendarDay {
  const known = markedDays.get(date);
  if (known) return known;
  const day: CalendarDay = {
    date,
    dayOfCycle: null,
    phase: CyclePhase.MENSTRUAL,
    isFertile: false,
    isOvulation: false,
    isPeriodStart: false,
    pregnancyRisk: null,
    confidence: 1,
    hasLog: true,
    log: null,
    cycleId: null,
  };
  markedDays.set(date, day);
  return day;
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  weekday: { textAlign: 'center', letterSpacing: 0 },
  toCome: { opacity: 0.3, pointerEvents: 'none' },
});
