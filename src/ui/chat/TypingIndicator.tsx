/*
 * Draws a small bubble with a spinner and a caption in the theme's colours, at the start side of
 * the chat. The row is a single element for a screen reader, named by the label, and its polite
 * live region lets the label be announced without breaking off other speech.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';

import { Row } from '../components/Stack';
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
    <Row
      accessible
      accessibilityLiveRegion="polite"
      accessibilityLabel={label}
      gap="sm"
      style={[
        styles.bubble,
        {
          padding: spacing.sm,
          marginBottom: spacing.xs,
          backgroundColor: colors.surface,
          borderColor: colors.border,
          borderRadius: borderRadius.md,
        },
      ]}>
      <ActivityIndicator size="small" color={colors.primary} />
      <Text variant="caption">{label}</Text>
    </Row>
  );
}

const styles = StyleSheet.create({
  bubble: { alignSelf: 'flex-start', maxWidth: '80%', borderWidth: 1 },
});
