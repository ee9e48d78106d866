/*
 * Draws one achievement as a card with an icon, its label and its description, dimming the icon
 * while it is locked. An unlocked badge also gets a light strip, and useAchievementAnimation
 * supplies the style that moves it. The theme comes in as a prop, and memo skips a redraw as long
 * as the props stay the same.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Card, Text, type Theme } from '@/ui';
import { useAchievementAnimation } from './useAchievementAnimation';

/**
 * Looked up by the achievement's type. A type that isn't listed gets the trophy once unlocked, and
 * a locked one shows the padlock whatever its type.
 */
const ACHIEVEMENT_ICONS: Partial<Record<string, string>> = {
  streak_7: '🔥',
  streak_30: '🔥',
  streak_100: '🔥',
  streak_365: '🔥',
  level_5: '⭐',
  level_10: '⭐',
  level_25: '⭐',
  level_50: '⭐',
  hydration_30: '💧',
  steps_marathoner: '🏃',
};

interface AchievementBadgeProps {
  type: string;
  label: string;
  description: string;
  unlocked: boolean;
  theme: Theme;
}

export const AchievementBadge = memo(function AchievementBadge({
  type,
  label,
  description,
  unlocked,
  theme: { spacing },
}: AchievementBadgeProps) {
  // Called for locked badges too, since hooks must run in every render; showShine then keeps the
  // strip out of the tree.
  const { showShine, shineStyle } = useAchievementAnimation(unlocked);
  return (
    <Card style={[styles.card, { gap: spacing.md, padding: spacing.md }]}>
      <Text align="center" style={[styles.icon, !unlocked && styles.locked]}>
        {unlocked ? (ACHIEVEMENT_ICONS[type] ?? '🏆') : '🔒'}
      </Text>
      <View style={styles.texts}>
        <Text color={unlocked ? 'text' : 'textSecondary'} style={styles.label}>
          {label}
        </Text>
        <Text variant="caption">{description}</Text>
      </View>
      {showShine && <Animated.View style={[styles.shine, shineStyle]} />}
    </Card>
  );
});

/**
 * The card's overflow has to stay hidden: the strip starts and ends its run beyond the card's
 * edge.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  locked: { opacity: 0.6 },
  icon: { width: 32, fontSize: 24, lineHeight: 32 },
  texts: { flex: 1 },
  label: { fontWeight: '600' },
  shine: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: 40,
    backgroundColor: '#F0F0F0',
    pointerEvents: 'none',
  },
});
