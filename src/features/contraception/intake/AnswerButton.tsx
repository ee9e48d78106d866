/*
 * Draws a button with an icon and a label, coloured from a single tint or kept in neutral theme
 * colours. It only reports the press; the caller decides what an answer means and when to disable
 * it.
 */
import { Pressable, StyleSheet } from 'react-native';

import { Icon, Text, useTheme, type IconName, type ThemeColors } from '@/ui';

interface AnswerButtonProps {
  icon: IconName;
  label: string;
  /** Of the icon, the edge and the ground. Without it the button is a quiet one. */
  tint?: string;
  /**
   * Without it the label takes the normal text colour beside a tint, and the secondary one on a
   * quiet button.
   */
  textColor?: keyof ThemeColors;
  disabled: boolean;
  onPress: () => void;
}

/** One of two answers that share a row. */
export function AnswerButton({ icon, label, tint, textColor, disabled, onPress }: AnswerButtonProps) {
  const { colors, borderRadius } = useTheme().theme;
  // The two digits added to the tint are its opacity in hex: 40 is 64 of 255, about 25 percent,
  // and 18 is 24 of 255, about 9. So the tint has to be in the form #RRGGBB; a colour name or a
  // short #RGB would give an invalid colour. Disabled comes last in the list, so its opacity wins
  // over the pressed one.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        {
          borderRadius: borderRadius.md,
          borderColor: tint ? `${tint}40` : colors.border,
          backgroundColor: tint ? `${tint}18` : colors.surface,
        },
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}>
      <Icon name={icon} size={20} color={tint ?? colors.textSecondary} />
      <Text color={textColor ?? (tint ? 'text' : 'textSecondary')} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * With flex 1 the buttons in a row get equal widths, whatever the length of their labels.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    minHeight: 48,
    padding: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderWidth: 1,
  },
  label: { flexShrink: 1, fontWeight: '700' },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.5 },
});
