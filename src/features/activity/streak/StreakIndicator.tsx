/*
 * Shows the running streak with a beating flame, the bonus it brings, the best streak so far and
 * the freezes that are left. With no streak it shrinks to one caption that invites her to start.
 * The figures all come in as props, and only the flame's style comes from a hook.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useI18nContext } from '@/i18n';
import { readableOn, Row, Stack, Text, type Theme } from '@/ui';
import { useStreakAnimation } from './useStreakAnimation';

/** A streak outlives one day without anything logged. */
const FREEZES = 1;

interface StreakIndicatorProps {
  streak: number;
  bestStreak: number;
  /** The experience that the streak adds, as a fraction. */
  streakBonus: number;
  freezesUsed: number;
  theme: Theme;
}

/** For how many days in a row she has logged, and what that brings her. */
export function StreakIndicator({
  streak,
  bestStreak,
  streakBonus,
  freezesUsed,
  theme,
}: StreakIndicatorProps) {
  const { t } = useI18nContext();
  // Stands above the early return because hooks must run in the same order when the streak goes
  // from 0 to 1.
  const { fireStyle } = useStreakAnimation(streak);
  const { colors, spacing, borderRadius } = theme;
  const best = t('gamification.bestStreak', { days: bestStreak });

  // After a lost streak the caption also recalls the best one. With a best of 0 there is nothing
  // to recall.
  if (streak === 0) {
    const start = t('gamification.startStreak');
    return <Text variant="caption">{bestStreak > 0 ? `${start} ${best}` : start}</Text>;
  }
  // The bonus is a fraction and is rounded for display: 0.07 * 100 is 7.000000000000001 in
  // floating point and shows as +7%. The freezes stop at 0, even if more were used than FREEZES
  // allows.
  return (
    <Stack gap="xs">
      <Row gap="xs" align="center" wrap>
        <Animated.View style={fireStyle}>
          <Text aria-hidden>🔥</Text>
        </Animated.View>
        <Text>{t('gamification.dayStreak', { days: streak })}</Text>
        {streakBonus > 0 && (
          <View
            style={[
              styles.bonus,
              {
                marginStart: spacing.xs,
                backgroundColor: colors.warning,
                borderRadius: borderRadius.sm,
              },
            ]}>
            <Text variant="caption" style={{ color: readableOn(colors.warning) }}>
              +{Math.round(streakBonus * 100)}% XP
            </Text>
          </View>
        )}
      </Row>
      <Row align="center" wrap style={{ columnGap: spacing.md }}>
        <Text variant="caption">{best}</Text>
        <Text variant="caption">
          {t('gamification.freezeLeft', { count: Math.max(FREEZES - freezesUsed, 0) })}
        </Text>
      </Row>
    </Stack>
  );
}

const styles = StyleSheet.create({
  bonus: { paddingHorizontal: 6, paddingVertical: 1 },
});
