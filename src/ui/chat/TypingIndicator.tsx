import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '../components/Text';
import { useTheme } from '../theme/ThemeProvider';

interface TypingIndicatorProps {
  /** "Thinking..." */
  label: string;
}

/** Stands in a chat where the assistant's answer will come. */
export function TypingIndicator({ label }: TypingIndicatorProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  return (
    <View
      accessible
      accessibilityLiveRegion="polite"
      accessibilityLabel={label}
      style={[
        styles.bubble,
        {
          gap: spacing.sm,
          padding: spacing.sm,
          marginBottom: spacing.xs,
          backgroundColor: colors.surface,
          borderColor: colors.border,
          borderRadius: borderRadius.md,
        },
      ]}>
      <ActivityIndicator size="small" color={colors.primary} />
      <Text variant="caption">{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '80%',
    borderWidth: 1,
  },
});
