/*
 * Shows the week, the trimester and the week's emoji on an accent card whose colour follows the
 * trimester. The hook fills gaps with defaults, and the card treats week 0 as nothing to show.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, legibleColor, Skeleton, Stack, Text, useTheme, type ThemeColors } from '@/ui';
import { usePregnancyWeekCard } from './usePregnancyWeekCard';

/** Which week of her pregnancy this is. */
export function PregnancyWeekCard() {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const { currentWeek, trimester, fruitEmoji, isLoading } = usePregnancyWeekCard();

  if (isLoading)
    return (
      <Card variant="accent" style={styles.row}>
        <Stack gap="sm">
          <Skeleton height={24} width={110} />
          <Skeleton height={14} width={80} />
        </Stack>
        <Skeleton height={48} width={48} borderRadius={24} />
      </Card>
    );
  if (!currentWeek) return null;

  // The second trimester takes `colors.ovulation`, for instance. The card gets this colour as it
  // is, while the heading passes it through `legibleColor` first, as it has to be read.
  const color = colors[TRIMESTER_COLORS[trimester] ?? 'primary'];
  return (
    <Card variant="accent" accentColor={color} style={styles.row}>
      <Stack gap="xs" style={styles.texts}>
        <Text variant="heading" style={{ color: legibleColor(color, colors) }}>
          {t('today.pregnancyWeek', { week: currentWeek })}
        </Text>
        <Text variant="caption">{t('today.trimester', { n: trimester })}</Text>
      </Stack>
      <Text aria-hidden style={styles.emoji}>
        {fruitEmoji}
      </Text>
    </Card>
  );
}

/**
 * The `undefined` in the value type admits that a number outside 1 to 3 finds no entry, which is
 * why the lookup needs its fallback to `primary`.
 */
const TRIMESTER_COLORS: Record<number, keyof ThemeColors | undefined> = {
  1: 'follicular',
  2: 'ovulation',
  3: 'luteal',
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  texts: { flexShrink: 1 },
  emoji: { fontSize: 40, lineHeight: 48 },
});
