/*
 * Turns a bare glyph into a button whose touch area is at least 44 by 44, however small the icon.
 * The glyph is hidden from screen readers, so the label on the button is the only name they get.
 */
import { Pressable, StyleSheet, type PressableProps } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import { Glyph, type IconName } from './Icon';

interface IconButtonProps extends Pick<PressableProps, 'onPress'> {
  icon: IconName;
  /** What it does, for those who can't see the icon. */
  accessibilityLabel: string;
  color?: string;
  /**
   * The glyph alone. A smaller one leaves the button at 44, and the hit slop adds 8 more on each
   * side.
   */
  size?: number;
  disabled?: boolean;
}

export function IconButton({
  icon,
  accessibilityLabel,
  color,
  size = 22,
  disabled = false,
  onPress,
}: IconButtonProps) {
  const { colors } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.target, pressed && styles.pressed, disabled && styles.disabled]}>
      <Glyph name={icon} size={size} color={color ?? colors.text} />
    </Pressable>
  );
}

/**
 * Disabled comes after pressed in the style list, so its 0.4 wins if both apply.
 */
const styles = StyleSheet.create({
  target: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.4 },
});
