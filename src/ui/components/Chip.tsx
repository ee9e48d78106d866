/*
 * Draws a pill with a label and, if wanted, a glyph and a count. It doesn't hold the selection
 * itself: a press is reported through `onPress`, and the look changes once the caller passes a new
 * `selected`. The colours are settled first, from the accent and the selected and filled flags,
 * and the parts then share them. A separate hook watches `selected` and supplies the scale for the
 * bounce.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { haptics } from '@/platform/haptics';
import { legibleColor, readableOn } from '../theme/colors';
import { ANIMATION, useReducedMotion } from '../theme/motion';
import { useTheme } from '../theme/ThemeProvider';
import { Glyph, type IconName } from './Icon';
import { Text } from './Text';

interface ChipProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  /** Six hex digits; the accent without one. */
  color?: string;
  disabled?: boolean;
  /** Solid while selected, with a check mark. */
  filled?: boolean;
  icon?: IconName;
  count?: number;
  style?: StyleProp<ViewStyle>;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** A choice among several, or a quick action. */
export function Chip({
  label,
  selected,
  onPress,
  color,
  disabled = false,
  filled = false,
  icon,
  count,
  style,
}: ChipProps) {
  const { colors, spacing, typography, borderRadius } = useTheme().theme;
  const isReduced = useReducedMotion();
  const bounce = useSelectionBounce({ selected, isReduced });

  const accent = color ?? colors.primary;
  // Gives three looks: unselected has a plain border and no fill, selected has an accent border
  // over a faint tint, and selected with `filled` is solid accent. `filled` changes nothing until
  // the chip is selected.
  const isSolid = filled && selected;
  // On a solid chip the text has to stand out from the accent itself, otherwise from the theme's
  // ground, with the accent as its starting colour only while selected.
  const content = isSolid
    ? readableOn(accent, colors.surface)
    : legibleColor(selected ? accent : colors.textSecondary, colors, count === undefined ? '' : accent);
  // The check mark replaces the caller's icon while the chip is solid; the icon returns when it is
  // deselected.
  const glyph = isSolid ? 'checkmark' : icon;

  const handlePress = () => {
    if (!isReduced) haptics.selection();
    onPress();
  };

  // `bounce` stands after `style` because a later `transform` replaces an earlier one whole: a
  // caller's transform would otherwise stop the bounce. The count is compared with undefined, so a
  // count of 0 is still shown.
  return (
    <AnimatedPressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={selected}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={HIT_SLOP}
      onPress={handlePress}
      style={[
        styles.pill,
        {
          borderRadius: borderRadius.full,
          paddingHorizontal: spacing.md,
          paddingVertical: spacing.xs + 2,
          borderColor: selected ? accent : colors.border,
        },
        selected && { backgroundColor: isSolid ? accent : `${accent}20` },
        disabled && styles.disabled,
        style,
        bounce,
      ]}>
      {glyph && <Glyph name={glyph} size={14} color={content} style={styles.glyph} />}
      <Text
        variant="caption"
        style={[
          styles.label,
          { color: content, fontFamily: selected ? typography.fontFamilyBold : typography.fontFamily },
        ]}>
        {label}
      </Text>
      {count !== undefined && (
        <View
          style={[
            styles.count,
            {
              borderRadius: borderRadius.full,
              backgroundColor: isSolid ? colors.surface : `${accent}22`,
            },
          ]}>
          <Text
            variant="label"
            style={[styles.number, { color: isSolid ? legibleColor(accent, colors) : content }]}>
            {count}
          </Text>
        </View>
      )}
    </AnimatedPressable>
  );
}

/** A chip that turns selected grows for a moment; one that is rendered selected stays calm. */
function useSelectionBounce({ selected, isReduced }: { selected: boolean; isReduced: boolean }) {
  // The initializer runs once, so the same animated value lasts through all renders and a running
  // bounce isn't cut off by one.
  const [scale] = useState(() => new Animated.Value(1));
  const wasSelected = useRef(selected);

  useEffect(() => {
    const { overshootScale, damping, stiffness } = ANIMATION.chipSelect;
    // Passes only on the step from unselected to selected. If `isReduced` changes on a chip that
    // is already selected, the effect runs again, but the ref holds true and nothing moves.
    if (selected && !wasSelected.current && !isReduced) {
      // Grows for 60 ms, then springs back to 1, so the chip comes to rest at its normal size.
      Animated.sequence([
        Animated.timing(scale, { toValue: overshootScale, duration: 60, useNativeDriver: true }),
        Animated.spring(scale, { toValue: 1, mass: 1, damping, stiffness, useNativeDriver: true }),
      ]).start();
    }
    // Has to follow the check: set earlier, it would equal `selected` and no chip would bounce. It
    // is also set when no bounce ran, so deselecting prepares the next one.
    wasSelected.current = selected;
  }, [selected, isReduced, scale]);

  return { transform: [{ scale }] };
}

/**
 * Extends the touch area beyond the drawn pill, less at the sides, where chips in a row stand
 * close: a pill 28 high can be pressed over 44.
 */
const HIT_SLOP = { top: 8, bottom: 8, left: 4, right: 4 };

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    flexGrow: 0,
    flexShrink: 0,
    maxWidth: '100%', // a long word in a large font
    alignItems: 'center',
    gap: 4,
    borderWidth: 1,
  },
  disabled: { opacity: 0.4 },
  label: { flexShrink: 1 },
  glyph: { marginEnd: 2 },
  count: { minWidth: 18, paddingHorizontal: 5, paddingVertical: 1, alignItems: 'center' },
  number: { letterSpacing: 0 },
});
