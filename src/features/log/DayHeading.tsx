/*
 * Shows the day as a long date in her language and, once the calendar answers with a phase, a
 * tinted pill that names it. The date comes from the form store, so the heading needs the log
 * form's context around it.
 */
import { useCalendarDays } from '@ambrel/api-client';
import { dateInWords, dateOfDay } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext, usePhaseName } from '@/i18n';
import { getPhaseColor, Row, Text, useTheme } from '@/ui';
import { useLogFormStore } from './form/LogFormContext';

/** Which day she writes about, and where in her cycle it lies. */
export function DayHeading() {
  const { locale } = useI18nContext();
  const phaseName = usePhaseName();
  const { theme } = useTheme();
  const { borderRadius } = theme;
  const { date } = useLogFormStore();
  // A range of one day gives at most one entry to read here. Without data, or with an empty
  // answer, phase stays undefined and the pill is left out.
  const { phase, confidence = 0 } = useCalendarDays({ startDate: date, endDate: date }).data?.[0] ?? {};
  // The hex digits 20 are appended to this colour below for the pill's ground, an opacity of
  // 32/255 or about 13%, so it has to be a six-digit hex value.
  const color = getPhaseColor({ phase, theme }) ?? theme.colors.primary;

  return (
    <Row gap="sm">
      <Text variant="subheading" accessibilityRole="header" style={styles.date}>
        {dateInWords(dateOfDay(date), locale, { weekday: 'long', month: 'long', day: 'numeric' })}
      </Text>
      {phase && (
        <Row
          gap={6}
          style={[styles.pill, { backgroundColor: `${color}20`, borderRadius: borderRadius.full }]}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text variant="caption" color="text">
            {phaseName({ phase, confidence })}
          </Text>
        </Row>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  date: { flex: 1, paddingVertical: 8 },
  pill: { paddingHorizontal: 12, paddingVertical: 4 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
