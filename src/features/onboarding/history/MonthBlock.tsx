import type { CalendarDay } from '@ambrel/api-client';
import { CyclePhase, dateInWords, dateOfDay, getWeekdayKeys } from '@ambrel/domain';
import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';

import { DayCell } from '@/features/calendar';
import { useI18nContext } from '@/i18n';
import { Text, useTheme } from '@/ui';
import type { HistoryMonth } from './useCycleHistoryScreen';

const GAP = 4;

/** The diameter of a day in a month of a known width. */
export const dayWidth = (width: number) => Math.floor((width - 6 * GAP) / 7);

interface MonthBlockProps {
  month: HistoryMonth;
  firstDayOfWeek: number;
  todayStr: string;
  /** Those of its days that are marked, in one text: it stays the same while she marks days elsewhere. */
  marked: string;
  onToggle: (day: string) => void;
  /** Of a day. 0 until it is known. */
  size: number;
  /** In view at once. The days of the others follow after the first frame. */
  isInView: boolean;
}

/** A month whose days can be marked as days of a period. */
export const MonthBlock = memo(function MonthBlock({ isInView, ...props }: MonthBlockProps) {
  const { month, firstDayOfWeek, size } = props;
  const { t, locale } = useI18nContext();
  const isMeasured = size > 0;
  const isTheirTurn = useDeferredValue(isMeasured);
  const hasDays = isInView ? isMeasured : isTheirTurn;

  const { days, leadingDates, trailingDates } = month;
  const weeks = (leadingDates.length + days.length + trailingDates.length) / 7;
  const name = dateInWords(dateOfDay(days[0]!), locale, { month: 'long' });
  return (
    <View style={styles.block}>
      <Text variant="subheading" accessibilityRole="header">
        {`${name.charAt(0).toLocaleUpperCase(locale)}${name.slice(1)} ${month.year}`}
      </Text>
      <View style={styles.grid}>
        {getWeekdayKeys(firstDayOfWeek).map((key) => (
          <Text key={key} variant="label" color="textSecondary" style={[styles.weekday, { width: size }]}>
            {t(key)}
          </Text>
        ))}
      </View>
      <View style={[styles.grid, { minHeight: weeks * (size + GAP) - GAP }]}>
        {hasDays && <Days {...props} />}
      </View>
    </View>
  );
});

function Days({ month, todayStr, marked, onToggle, size }: Omit<MonthBlockProps, 'isInView'>) {
  const { theme } = useTheme();
  const { days, leadingDates, trailingDates } = month;
  const isInMonth = new Set(days);
  return [...leadingDates, ...days, ...trailingDates].map((day) => (
    <View key={day} style={day > todayStr && styles.toCome}>
      <DayCell
        day={day}
        isToday={day === todayStr && isInMonth.has(day)}
        isSelected={false}
        isOutsideMonth={!isInMonth.has(day)}
        calendarDay={marked.includes(day) ? markedDay(day) : undefined}
        onPress={onToggle}
        theme={theme}
        size={size}
      />
    </View>
  ));
}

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
