/*
 * Stacks an icon, a title, a message and a button in a centred column, of which only the title is
 * required. Each optional part is left out with its space, since the gaps come from the stack and
 * not from the parts. It holds no state: a press on the button goes straight to the caller's
 * handler.
 */
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import type { ReaderFocus } from '../useReaderFocus';
import { Button } from './Button';
import { Glyph, type IconName } from './Icon';
import { Stack } from './Stack';
import { Text } from './Text';

interface EmptyStateProps {
  /**
   * Stands in a circle of 64, tinted with the icon's own colour at alpha 15 in hex, about 8
   * percent.
   */
  icon?: IconName;
  title: string;
  /** For its title. */
  focus?: ReaderFocus;
  /**
   * An empty string counts as no message. The double negation turns it into false, so that no bare
   * string ends up outside a Text.
   */
  message?: string;
  /** The action shows with both its label and its handler. */
  actionLabel?: string;
  onAction?: () => void;
}

/** What a list or a screen says when it has nothing to show. */
export function EmptyState({ icon, title, focus, message, actionLabel, onAction }: EmptyStateProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  // The focus props are spread first on the title, so its own variant, role and alignment win
  // where both set the same one.
  return (
    <Stack gap="md" style={[styles.column, { paddingVertical: spacing.xxl, paddingHorizontal: spacing.lg }]}>
      {icon && (
        <View
          style={[
            styles.circle,
            { borderRadius: borderRadius.full, backgroundColor: `${colors.primary}15` },
          ]}>
          <Glyph name={icon} size={28} color={colors.primary} />
        </View>
      )}
      <Text {...focus} variant="heading" accessibilityRole="header" align="center">
        {title}
      </Text>
      {!!message && (
        <Text color="textSecondary" align="center">
          {message}
        </Text>
      )}
      {!!actionLabel && onAction && (
        <Button
          title={actionLabel}
          variant="outline"
          onPress={onAction}
          style={[styles.action, { marginTop: spacing.sm }]}
        />
      )}
    </Stack>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center' },
  circle: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  action: { minWidth: 180 },
});
