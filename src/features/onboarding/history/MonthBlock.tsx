import type { CalendarDay } from '@ambrel/api-client';
import { CyclePhase, dateInWords, dateOfDay, getWeekdayKeys, inWeeks } from '@ambrel/domain';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { DayCell } from '@/features/calendar';
import { useI18nContext } from '@/i18n';
import { Row, Stack, Text, useTheme } from '@/ui';
import type { HistoryMonth } from './useCycleHistoryScreen';

const GAP = 4;

interface MonthBlockProps {
  month: HistoryMonth;
  firstDayOfWeek: number;
  todayStr: string;
  /** Those of its days that are marked, in one text: it stays the same while she marks days elsewhere. */
  marked: string;
  onToggle: (day: string) => void;
  /** Until it is their turn, the days only have their place. */
  hasDays: boolean;
}

/** A month whose days can be marked as days of a period. */
export const MonthBlock = memo(function MonthBlock({ hasDays, ...props }: MonthBlockProps) {
  const { month, firstDayOfWeek } = props;
  const { t, locale } = useI18nContext();
  const { days, leadingDates, trailingDates } = month;
  const weeks = inWeeks([...leadingDates, ...days, ...trailingDates]);
  const weekdays = getWeekdayKeys(firstDayOfWeek).slice(0, hasDays ? 7 : 1); // one is as high as all
  const name = dateInWords(dateOfDay(days[0]!), locale, { month: 'long' });
  return (
    <Stack gap="sm">
      <Text variant="subheading" accessibilityRole="header">
        {`${name.charAt(0).toLocaleUpperCase(locale)}${name.slice(1)} ${month.year}`}
      </Text>
      <Row gap={GAP} align="stretch">
        {weekdays.map((key) => (
          <Text key={key} variant="label" color="textSecondary" align="center" style={styles.weekday}>
            {t(key)}
          </Text>
        ))}
      </Row>
      {hasDays ? (
        <Stack gap={GAP}>
          {weeks.map((week) => (
            <Week key={week[0]} week={week} {...props} />
          ))}
        </Stack>
      ) : (
        <EmptyWeeks count={weeks.length} />
      )}
    </Stack>
  );
});

interface WeekProps extends Omit<MonthBlockProps, 'hasDays'> {
  week: string[];
}

function Week({ week, month, todayStr, marked, onToggle }: WeekProps) {
  const { theme } = useTheme();
  return (
    <Row gap={GAP} align="stretch">
      {week.map((day) => {
        const isOutsideMonth = !month.days.includes(day);
        const cell = (
          <DayCell
            key={day}
            day={day}
            isToday={day === todayStr && !isOutsideMonth}
            isSelected={false}
            isOutsideMonth={isOutsideMonth}
            calendarDay={marked.includes(day) ? markedDay(day) : undefined}
            isMarked={marked.includes(day)}
            onPress={onToggle}
            theme={theme}
          />
        );
        if (day <= todayStr) return cell;
        return (
          <Row key={day} align="stretch" style={styles.toCome}>
            {cell}
          </Row>
        );
      })}
    </Row>
  );
}

/** As high as so many weeks with their days: a column of days without the gaps between them, and these below it. */
const EmptyWeeks = ({ count }: { count: number }) => (
  <Row gap={GAP} align="stretch" style={{ paddingBottom: (count - 1) * GAP }}>
    <View style={{ flex: 1, aspectRatio: 1 / count }} />
    <View style={styles.otherDays} />
  </Row>
);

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
  weekday: { flex: 1, letterSpacing: 0 },
  toCome: { flex: 1, opacity: 0.3, pointerEvents: 'none' },
  otherDays: { flexGrow: 6, flexBasis: 5 * GAP },
});
