import type { PartnerLog } from '@ambrel/api-client';
import { dateInWords, dateOfDay, formatDisplayDate, getWeekdayKeys, type EnumKey } from '@ambrel/domain';
import { Pressable, StyleSheet, View } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Card, Divider, LabelValueRow, MonthHeader, Row, Text, useTheme } from '@/ui';
import type { useSharedMonth } from './useSharedMonth';

interface SharedMonthProps {
  month: ReturnType<typeof useSharedMonth>;
}

/** A month with a dot for each day on which the partner wrote something that she shares, and the chosen day below. */
export function SharedMonth({ month }: SharedMonthProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { days, selectedDate, selectedLog } = month;
  return (
    <Card style={{ gap: spacing.sm, paddingHorizontal: spacing.md }}>
      <MonthHeader monthDay={days[0]!} onPrevious={month.goToPrevMonth} onNext={month.goToNextMonth} />
      <Row wrap>
        {getWeekdayKeys().map((key) => (
          <Text
            key={key}
            variant="label"
            color="textSecondary"
            align="center"
            style={[styles.column, styles.weekday]}>
            {t(key)}
          </Text>
        ))}
        {Array.from({ length: month.startPadding }, (_none, i) => (
          <View key={i} style={styles.column} />
        ))}
        {days.map((day) => (
          <DayCell key={day} day={day} month={month} />
        ))}
      </Row>
      {selectedDate && (
        <>
          <Divider />
          {selectedLog ? (
            <SharedDay log={selectedLog} />
          ) : (
            <Text color="textSecondary">{t('partner.noData')}</Text>
          )}
        </>
      )}
    </Card>
  );
}

function DayCell({ day, month }: SharedMonthProps & { day: string }) {
  const { t, locale } = useI18nContext();
  const { colors, typography } = useTheme().theme;
  const isToday = day === month.todayStr;
  const isSelected = day === month.selectedDate;
  const { bleedingIntensity, symptoms = [], moods = [] } = month.logsByDate.get(day) ?? {};
  const isLogged = Boolean(bleedingIntensity) || symptoms.length + moods.length > 0; // the day of her cycle is always told
  const date = dateInWords(dateOfDay(day), locale, { day: 'numeric', month: 'long' });
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isLogged ? `${date}, ${t('calendar.loggedIndicator')}` : date}
      aria-selected={isSelected}
      disabled={month.logsLoading}
      onPress={() => month.selectDay(day)}
      style={styles.column}>
      <View
        style={[
          styles.day,
          isSelected && { backgroundColor: colors.surface, borderWidth: 1, borderColor: colors.border },
          isToday && { borderWidth: 2, borderColor: colors.primary },
          month.logsLoading && styles.loading,
        ]}>
        <Text
          maxFontSizeMultiplier={1.3}
          style={isToday && { fontFamily: typography.fontFamilyBold, fontWeight: '700' }}>
          {Number(day.slice(8))}
        </Text>
        {isLogged && <View style={[styles.dot, { backgroundColor: colors.primary }]} />}
      </View>
    </Pressable>
  );
}

function SharedDay({ log }: { log: PartnerLog }) {
  const { t, locale } = useI18nContext();
  const { te } = useEnumTranslation();
  const { date, dayOfCycle, bleedingIntensity, symptoms, moods } = log;
  const symptomNames = symptoms.map(({ type }) => te(`symptom.${type}` as EnumKey)); // her own choices, too
  const moodNames = moods.map(({ type }) => te(`mood.${type}` as EnumKey));
  return (
    <>
      <Text variant="subheading">{formatDisplayDate({ dateStr: date, locale })}</Text>
      {dayOfCycle !== null && <LabelValueRow label={t('partner.dayOfCycle')} value={String(dayOfCycle)} />}
      {bleedingIntensity && (
        <LabelValueRow label={t('partner.bleeding')} value={te(`bleeding.${bleedingIntensity}`)} />
      )}
      {symptomNames.length > 0 && (
        <LabelValueRow label={t('partner.symptoms')} value={symptomNames.join(', ')} />
      )}
      {moodNames.length > 0 && <LabelValueRow label={t('partner.moods')} value={moodNames.join(', ')} />}
    </>
  );
}

const styles = StyleSheet.create({
  column: { width: '14.28%', alignItems: 'center', paddingVertical: 2 },
  weekday: { letterSpacing: 0 },
  day: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute', top: 28, width: 6, height: 6, borderRadius: 3 },
  loading: { opacity: 0.4 },
});
