/*
 * Draws a pressable button whose colours come from a table of looks, one function for each
 * variant, called with the theme's colours on every render. The chosen look gives the box and
 * label, and the icon and spinner colours where these differ. Disabled and loading both block
 * presses and dim the button; loading also puts a spinner in place of icon and title. The button's
 * own press feedback runs before the caller's press-in and press-out handlers.
 */
import type { Ref } from 'react';
import {
  ActivityIndicator,
  Animated,
  Pressable,
  StyleSheet,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type View,
  type ViewStyle,
} from 'react-native';

import { haptics } from '@/platform/haptics';
import { legibleColor, readableOn } from '../theme/colors';
import { ANIMATION } from '../theme/motion';
import { useTheme } from '../theme/ThemeProvider';
import type { ThemeColors } from '../theme/types';
import { Glyph, type IconName } from './Icon';
import { Text } from './Text';
import { usePressFeedback } from './usePressFeedback';

interface Look {
  box: ViewStyle;
  label: string;
  weight?: TextStyle['fontWeight'];
  /** Where the icon is not of the label's colour. */
  icon?: string;
  /** Where the spinner is not of the label's colour. */
  spinner?: string;
}

/**
 * `satisfies` checks the entries but keeps their keys, from which `variant` gets its type, so a
 * new entry here is a new variant at once. Two digits appended to a colour are its alpha, which
 * needs a theme colour of exactly six hex digits: `10` is 16 of 255, about 6%, and `40` is 64 of
 * 255, about 25%.
 */
const looks = {
  // The accent steps in when no `color` is given. The label is worked out from the fill, so it
  // follows a caller's colour too.
  primary: (colors, fill = colors.primary) => ({ box: { backgroundColor: fill }, label: readableOn(fill) }),
  secondary: (colors) => ({
    box: { backgroundColor: colors.surface, borderWidth: 1, borderColor: colors.primary },
    label: legibleColor(colors.primary, colors),
  }),
  outline: (colors) => ({
    box: { borderWidth: 1, borderColor: colors.border },
    label: legibleColor(colors.primary, colors),
  }),
  ghost: (colors) => ({ box: {}, label: legibleColor(colors.primary, colors) }),
  danger: (colors) => ({
    box: { backgroundColor: `${colors.error}10` },
    label: legibleColor(colors.error, colors),
    spinner: colors.primary,
  }),
  /** Leaves a sheet, or does what is seldom wanted there. */
  plain: (colors) => ({ box: {}, label: legibleColor(colors.textSecondary, colors), weight: '400' }),
  plainDanger: (colors) => ({ box: {}, label: legibleColor(colors.error, colors), weight: '400' }),
  /** In the accent, but quieter than the one thing to do. */
  soft: (colors) => ({
    box: { backgroundColor: `${colors.primary}1A` },
    label: legibleColor(colors.primary, colors),
  }),
  /** About her period. */
  period: (colors) => ({
    box: { backgroundColor: `${colors.period}18`, borderWidth: 1, borderColor: `${colors.period}40` },
    label: colors.text,
    icon: legibleColor(colors.period, colors),
  }),
  /** The other answer beside it. */
  quiet: (colors) => ({
    box: { backgroundColor: colors.surface, borderWidth: 1, borderColor: colors.border },
    label: legibleColor(colors.textSecondary, colors),
  }),
} satisfies Record<string, (colors: ThemeColors, fill?: string) => Look>;

export interface ButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  ref?: Ref<View>;
  title: string;
  variant?: keyof typeof looks;
  /** As wide as its text, for a place beside or inside something else. */
  size?: 'regular' | 'small';
  icon?: IconName;
  /** Six hex digits: the fill of a primary button, in place of the accent. */
  color?: string;
  disabled?: boolean;
  /**
   * Blocks presses as `disabled` does. The title is no longer drawn but remains the accessible
   * name.
   */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

export function Button({
  title,
  variant = 'primary',
  size = 'regular',
  icon,
  color,
  disabled = false,
  loading = false,
  style,
  onPressIn,
  onPressOut,
  ...rest
}: ButtonProps) {
  const { theme } = useTheme();
  const feedback = usePressFeedback(ANIMATION.press);
  // The colour is handed to whichever look is chosen, but `primary` alone takes a second
  // parameter; the other variants ignore it. The `Look` annotation lets the optional fields be
  // read below even where a variant leaves them out.
  const look: Look = looks[variant](theme.colors, color);
  const isInactive = disabled || loading;
  // A primary button loses its glow while it is disabled or loading, even in an expressive theme.
  const glows = theme.personality.animation === 'expressive' && variant === 'primary' && !isInactive;

  const handlePressIn = (event: GestureResponderEvent) => {
    feedback.press();
    // Reduced motion silences the haptic tap as well; the caller's handler still runs.
    if (!feedback.isReduced) haptics.light();
    onPressIn?.(event);
  };
  const handlePressOut = (event: GestureResponderEvent) => {
    feedback.release();
    onPressOut?.(event);
  };

  // `rest` comes after the role, label and state, so a caller can replace these, but before the
  // press handlers, which must stay in place for the feedback to work. In the style list the later
  // entry wins: `style` is last and can override the look, the feedback and the dimming.
  return (
    <AnimatedPressable
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityState={{ disabled: isInactive, busy: loading }}
      disabled={isInactive}
      {...rest}
      onPressIn={handlePressIn}
      onPressOut={handlePressOut}
      style={[
        styles.box,
        size === 'small' && styles.small,
        { borderRadius: theme.borderRadius.md },
        look.box,
        glows && { ...styles.glow, shadowColor: theme.colors.primary },
        feedback.style,
        isInactive && styles.inactive,
        style,
      ]}>
      {loading ? (
        <ActivityIndicator size="small" color={look.spinner ?? look.label} />
      ) : (
        <>
          {icon && <Glyph name={icon} size={18} color={look.icon ?? look.label} />}
          <Text
            align="center"
            style={[
              styles.label,
              size === 'small' && styles.smallLabel,
              { color: look.label },
              look.weight && { fontWeight: look.weight },
            ]}>
            {title}
          </Text>
        </>
      )}
    </AnimatedPressable>
  );
}

/**
 * `small` is applied after `box`, so its minimum height of 40 replaces 44. `flexShrink` on the
 * label lets a long title give way inside the row instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 14,
    flexDirection: 'row',
    gap: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  small: { minHeight: 40, paddingHorizontal: 12, paddingVertical: 8, gap: 6 },
  smallLabel: { fontSize: 14 },
  glow: { shadowOffset: { width: 0, height: 0 }, shadowOpacity: 0.6, shadowRadius: 10, elevation: 8 },
  inactive: { opacity: 0.4 },
  label: { flexShrink: 1, fontSize: 15, fontWeight: '600' },
});
