import type { CalendarDay } from '@ambrel/api-client';
import { getWeekdayKeys, inWeeks } from '@ambrel/domain';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { useI18nContext } from '@/i18n';
import { ErrorRetry, legibleColor, Row, Stack, Text, type Theme } from '@/ui';
import { DayCell } from './DayCell';
import { getTrimesterColor } from './trimesterColor';
import type { useCalendar } from './useCalendar';
import { useMonthSwipe } from './useMonthSwipe';

const GAP = 4;

interface MonthGridProps {
  calendar: ReturnType<typeof useCalendar>;
  firstDayOfWeek: number;
  /** Stays the same from render to render, or every day of the month renders for each tap. */
  onLongPress: (day: string) => void;
  canLongPress: (day: string) => boolean;
  theme: Theme;
}

/** The days of a month in their weeks. */
export function MonthGrid({ calendar, firstDayOfWeek, theme, ...presses }: MonthGridProps) {
  const { t } = useI18nContext();
  const { gesture, style } = useMonthSwipe({
    onSwipeLeft: calendar.goToNextMonth,
    onSwipeRight: calendar.goToPrevMonth,
  });
  return (
    <Stack gap={GAP}>
      <Row gap={GAP} align="stretch">
        {getWeekdayKeys(firstDayOfWeek).map((key) => (
          <Text
            key={key}
            variant="label"
            color="textSecondary"
            numberOfLines={1}
            align="center"
            style={styles.weekday}>
            {t(key)}
          </Text>
        ))}
      </Row>
      {calendar.isError && !calendar.isLoading ? (
        <ErrorRetry onRetry={calendar.refetch} />
      ) : (
        <GestureDetector gesture={gesture}>
          <Animated.View style={[styles.grid, style]}>
            <Weeks calendar={calendar} theme={theme} {...presses} />
          </Animated.View>
        </GestureDetector>
      )}
    </Stack>
  );
}

function Weeks({ calendar, theme, onLongPress, canLongPress }: Omit<MonthGridProps, 'firstDayOfWeek'>) {
  const { days, leadingDates, trailingDates, daysByDate, todayStr, selectedDate } = calendar;
  const weeks = inWeeks([...leadingDates, ...days, ...trailingDates]);
  const [firstDay] = days;
  const month = firstDay!.slice(0, 7);
  if (calendar.isLoading) return weeks.map((week) => <LoadingWeek key={week[0]} theme={theme} />);

  let lastLabel: number | null = null;
  return weeks.map((week) => {
    const known = week.map((day) => daysByDate.get(day)).find((day) => day?.pregnancyWeek);
    const isNewWeek = !!known?.pregnancyWeek && known.pregnancyWeek !== lastLabel;
    if (isNewWeek) lastLabel = known.pregnancyWeek!;
    return (
      <Fragment key={week[0]}>
        {isNewWeek && <PregnancyWeekLabel day={known} theme={theme} />}
        <Row gap={GAP} align="stretch">
          {week.map((day) => {
            const isOutsideMonth = !day.startsWith(month);
            return (
              <DayCell
                key={day}
                day={day}
                isToday={!isOutsideMonth && day === todayStr}
                isSelected={!isOutsideMonth && day === selectedDate}
                isOutsideMonth={isOutsideMonth}
                calendarDay={daysByDate.get(day)}
                onPress={isOutsideMonth ? calendar.goToDay : calendar.selectDay}
                onLongPress={!isOutsideMonth && canLongPress(day) ? onLongPress : undefined}
                theme={theme}
              />
            );
          })}
        </Row>
      </Fragment>
    );
  });
}

function PregnancyWeekLabel({ day, theme }: { day: CalendarDay; theme: Theme }) {
  const color = getTrimesterColor({ trimester: day.trimester ?? 1, theme });
  return (
    <Text
      variant="caption"
      aria-hidden // each day says its week
      style={[
        styles.weekLabel,
        { color: legibleColor(color, theme.colors), fontFamily: theme.typography.fontFamilyBold },
      ]}>
      W{day.pregnancyWeek}
    </Text>
  );
}

function LoadingWeek({ theme }: { theme: Theme }) {
  const look = { backgroundColor: `${theme.colors.border}30`, borderRadius: theme.borderRadius.full };
  return (
    <Row gap={GAP} align="stretch">
      {Array.from({ length: 7 }, (_none, i) => (
        <View key={i} style={[styles.loadingDay, look]} />
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  grid: { gap: GAP },
  loadingDay: { flex: 1, aspectRatio: 1 },
  weekday: { flex: 1, letterSpacing: 0, lineHeight: 18 }, // an accent on a capital needs the room
  weekLabel: { fontSize: 10, lineHeight: 12, fontWeight: '700' },
});
