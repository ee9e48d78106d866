import { dateInWords, dateOfDay, type Locale } from '@ambrel/domain';
import { Pressable, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useTheme } from '../theme/ThemeProvider';
import { Glyph } from './Icon';
import { IconButton } from './IconButton';
import { Row } from './Stack';
import { Text } from './Text';

interface MonthHeaderProps {
  /** Any day of the shown month. */
  monthDay: string;
  onPrevious: () => void;
  onNext: () => void;
  /** Offers the way back to today, while something else is shown or chosen. */
  wayToToday?: TodayChipProps | false;
}

/** The name of a month, between the ways to those beside it. */
export function MonthHeader({ monthDay, onPrevious, onNext, wayToToday }: MonthHeaderProps) {
  const { t, isRTL } = useI18nContext();
  return (
    <Row>
      <Row style={styles.end}>
        <IconButton
          icon={isRTL ? 'chevron-forward' : 'chevron-back'}
          size={24}
          accessibilityLabel={t('calendar.prevMonth')}
          onPress={onPrevious}
        />
      </Row>
      <MonthName monthDay={monthDay} />
      <Row justify="flex-end" style={styles.end}>
        {wayToToday && <TodayChip {...wayToToday} />}
        <IconButton
          icon={isRTL ? 'chevron-back' : 'chevron-forward'}
          size={24}
          accessibilityLabel={t('calendar.nextMonth')}
          onPress={onNext}
        />
      </Row>
    </Row>
  );
}

function MonthName({ monthDay }: { monthDay: string }) {
  const { locale } = useI18nContext();
  return (
    <Text
      variant="subheading"
      accessibilityRole="header"
      accessibilityLiveRegion="polite"
      numberOfLines={1}
      adjustsFontSizeToFit
      align="center"
      style={styles.name}>
      {monthTitle({ monthDay, locale })}
    </Text>
  );
}

const YEAR_FIRST: Locale[] = ['zh', 'ja', 'ko'];

function monthTitle({ monthDay, locale }: { monthDay: string; locale: Locale }): string {
  const date = dateOfDay(monthDay);
  if (YEAR_FIRST.includes(locale)) return dateInWords(date, locale, { year: 'numeric', month: 'long' });

  // alone, since some languages bend the name of a month that stands beside its year
  const name = dateInWords(date, locale, { month: 'long' });
  return `${name.charAt(0).toLocaleUpperCase(locale)}${name.slice(1)} ${monthDay.slice(0, 4)}`;
}

interface TodayChipProps {
  todayStr: string;
  onPress: () => void;
}

function TodayChip({ todayStr, onPress }: TodayChipProps) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('calendar.goToToday')}
      hitSlop={6}
      onPress={onPress}
      style={({ pressed }) => [
        styles.today,
        { borderColor: colors.primary, borderRadius: borderRadius.sm },
        pressed && styles.pressed,
      ]}>
      <Glyph name="calendar" size={16} color={colors.primary} />
      <Text variant="caption" color="primary" style={styles.todayNumber}>
        {Number(todayStr.slice(8))}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // as wide on both sides, so that the name stays in the middle when the chip comes and goes
  end: { width: 84 },
  name: { flex: 1 },
  today: { minWidth: 32, minHeight: 32, alignItems: 'center', justifyContent: 'center', borderWidth: 1.5 },
  todayNumber: { fontSize: 11, lineHeight: 13, fontWeight: '700' },
  pressed: { opacity: 0.6 },
});
