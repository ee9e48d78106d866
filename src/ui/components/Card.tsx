/*
 * Draws a box for grouped content, either plain or as a button. Its style is built in layers, of
 * which the later win: a base from the theme and colour scheme, the variant's look, the caller's
 * style, and last what `useFill` gives. The result goes to a plain view, or to a pressable that
 * lays its press feedback on top.
 */
import type { ReactNode } from 'react';
import {
  Animated,
  Pressable,
  View,
  type AccessibilityState,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { useFill } from '../screen/Place';
import { blendColors } from '../theme/colors';
import { ANIMATION } from '../theme/motion';
import { useTheme, type ThemeContextValue } from '../theme/ThemeProvider';
import type { ThemeColors } from '../theme/types';
import { usePressFeedback } from './usePressFeedback';

const variants = {
  standard: () => ({}),
  selected: ({ primary, surfaceElevated }) => ({
    borderWidth: 1,
    borderColor: primary,
    backgroundColor: blendColors({ base: surfaceElevated, overlay: primary, ratio: 0.06 }),
  }),
  // Touches the start side only. In the dark scheme the base draws a border of 1 all round, so
  // this side becomes 4 wide in the stripe's colour while the other three keep theirs.
  accent: ({ primary }, accentColor = primary) => ({ borderStartWidth: 4, borderStartColor: accentColor }),
} satisfies Record<string, (colors: ThemeColors, accentColor?: string) => ViewStyle>;

interface CardProps {
  variant?: keyof typeof variants;
  /** The stripe of an accent card. */
  accentColor?: string;
  /** Together with `onPress` it makes the card a button. */
  pressable?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  /** What the label leaves out of its texts. */
  accessibilityHint?: string;
  accessibilityState?: AccessibilityState;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Card({ variant = 'standard', accentColor, pressable, onPress, style, ...rest }: CardProps) {
  const context = useTheme();
  const look: ViewStyle = variants[variant](context.theme.colors, accentColor);
  // `useFill` is a hook, so it is called here, ahead of the branch, and runs on each render
  // whichever form the card takes.
  const cardStyle = [base(context), look, style, useFill()];

  // Both are needed: `pressable` without `onPress`, or the reverse, gives a plain view. The label,
  // hint and state are handed to the button form; the view gets the children alone.
  return pressable && onPress ? (
    <PressableCard {...rest} onPress={onPress} style={cardStyle} />
  ) : (
    <View style={cardStyle}>{rest.children}</View>
  );
}

type PressableCardProps = Pick<
  CardProps,
  'accessibilityLabel' | 'accessibilityHint' | 'accessibilityState' | 'style' | 'children'
> & {
  onPress: () => void;
};

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/**
 * The children arrive within `rest`. The feedback's style stands after the card's own, so a
 * caller's style can't cancel the press effect.
 */
function PressableCard({ accessibilityState, style, ...rest }: PressableCardProps) {
  const feedback = usePressFeedback(ANIMATION.pressCard);
  return (
    <AnimatedPressable
      accessibilityRole="button"
      accessibilityState={accessibilityState}
      aria-selected={accessibilityState?.selected} // the browser knows the state by this name only
      {...rest}
      onPressIn={feedback.press}
      onPressOut={feedback.release}
      style={[style, feedback.style]}
    />
  );
}

function base({ theme, colorScheme }: ThemeContextValue): ViewStyle {
  const { colors, borderRadius, spacing } = theme;
  const edge: ViewStyle =
    colorScheme === 'dark'
      ? { borderWidth: 1, borderColor: colors.border } // a shadow can't be seen on a dark ground
      : {
          shadowColor: colors.text,
          shadowOffset: { width: 0, height: 4 },
          shadowOpacity: 0.1,
          shadowRadius: 12,
          elevation: 3,
        };
  return {
    backgroundColor: colors.surfaceElevated,
    borderRadius: borderRadius.lg,
    padding: spacing.lg,
    ...edge,
  };
}
