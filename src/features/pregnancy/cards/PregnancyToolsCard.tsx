/*
 * Draws one button for each entry of a constant table, and a press pushes that entry's route.
 * Nothing is loaded, so there is no placeholder or empty state.
 */
import { useRouter } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, ForwardChevron, Glyph, Text, useTheme } from '@/ui';

/** The way to the kick counter and the contraction timer. */
export function PregnancyToolsCard() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const router = useRouter();
  return (
    <Card style={{ gap: spacing.sm }}>
      <Text variant="subheading">{t('today.pregnancyTools')}</Text>
      <View style={styles.tools}>
        {TOOLS.map(({ route, icon, title }) => (
          <Pressable
            key={route}
            accessibilityRole="button"
            accessibilityLabel={t(title)}
            onPress={() => router.push(route)}
            style={styles.tool}>
            <Glyph name={icon} size={22} color={colors.primary} />
            <Text style={styles.title}>{t(title)}</Text>
            <ForwardChevron />
          </Pressable>
        ))}
      </View>
    </Card>
  );
}

/**
 * The titles are translation keys, looked up at render so that they follow the language. `as
 * const` keeps the literal types of the routes, icon names and keys. A route doubles as the React
 * key of its row, so it must not occur twice.
 */
const TOOLS = [
  { route: '/(app)/kick-counter', icon: 'footsteps-outline', title: 'kickCounter.title' },
  { route: '/(app)/contraction-timer', icon: 'timer-outline', title: 'contractionTimer.title' },
] as const;

const styles = StyleSheet.create({
  tools: { marginBottom: -8 }, // a row brings its own room
  tool: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  title: { flex: 1 },
});
