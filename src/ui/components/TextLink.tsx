import { Pressable, StyleSheet } from 'react-native';

import type { ThemeColors } from '../theme/types';
import { Text } from './Text';

interface TextLinkProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  color?: keyof ThemeColors;
  /** Beside or under a field: smaller, and at the start of its line. */
  isSmall?: boolean;
  /** Where the title holds more than words. */
  accessibilityLabel?: string;
}

/** A way to something else that should not look like the thing to do. */
export function TextLink({
  title,
  onPress,
  disabled = false,
  color = 'primary',
  isSmall = false,
  accessibilityLabel,
}: TextLinkProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ disabled }}
      disabled={disabled}
      hitSlop={12}
      onPress={onPress}
      style={({ pressed }) => [isSmall ? styles.small : styles.link, (pressed || disabled) && styles.faint]}>
      <Text
        variant={isSmall ? 'caption' : 'body'}
        color={color}
        style={[styles.title, !isSmall && styles.centred]}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center' },
  small: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  faint: { opacity: 0.5 },
  title: { fontWeight: '600' },
});
