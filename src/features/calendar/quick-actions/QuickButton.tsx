/*
 * Draws a bordered button with an icon and a label, which is filled faintly when its answer is
 * stored already.
 */
import { Pressable, StyleSheet } from 'react-native';

import { Icon, legibleColor, Text, useTheme, type IconName } from '@/ui';

interface QuickButtonProps {
  icon: IconName;
  label: string;
  /**
   * Has to be a six-digit hex colour, because an active button appends 18 to it as alpha:
   * '#336699' becomes '#33669918', about 9 percent.
   */
  color: string;
  disabled: boolean;
  onPress: () => void;
  /** Shares its row with the others. */
  flex?: boolean;
  /** What is stored already. */
  active?: boolean;
}

export function QuickButton({
  icon,
  label,
  color,
  disabled,
  onPress,
  flex,
  active = false,
}: QuickButtonProps) {
  const { colors, borderRadius } = useTheme().theme;
  // The icon keeps the colour as given, while the label goes through legibleColor. Later styles
  // win, so the opacity of a disabled button overrides that of a pressed one.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected: active, disabled }}
      aria-selected={active}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        flex && styles.flex,
        { borderRadius: borderRadius.md, borderColor: active ? color : colors.border },
        active && { backgroundColor: `${color}18` },
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}>
      <Icon name={icon} size={20} color={color} />
      <Text style={[styles.label, { color: legibleColor(color, colors) }]}>{label}</Text>
    </Pressable>
  );
}

/**
 * The height is a minimum and the label may shrink, so that a long translation can wrap and make
 * the button grow.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
  },
  flex: { flex: 1 },
  label: { flexShrink: 1, fontWeight: '600' },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.5 },
});
