/*
 * Draws a track with a fill as wide as the progress given. One clamped share sets both the width
 * of the fill and the value told to screen readers, so the two agree up to rounding.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';

interface ProgressBarProps {
  /** From 0 to 1. */
  progress: number;
  color?: string;
  trackColor?: string;
  height?: number;
  /** Without one a screen reader passes over it: a text beside it says how far it is. */
  accessibilityLabel?: string;
  /**
   * Comes last on the track and can override its height, while the fill keeps the height prop.
   */
  style?: StyleProp<ViewStyle>;
}

export function ProgressBar({
  progress,
  color,
  trackColor,
  height = 6,
  accessibilityLabel,
  style,
}: ProgressBarProps) {
  const { colors, borderRadius } = useTheme().theme;
  // Keeps the fill inside the track: 1.3 becomes 1 and -0.2 becomes 0. A share of 0.456 fills 45.6
  // percent and is reported as 46.
  const share = Math.min(Math.max(progress, 0), 1);
  return (
    <View
      accessible={!!accessibilityLabel}
      aria-hidden={!accessibilityLabel}
      accessibilityRole="progressbar"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      style={[
        styles.track,
        { height, borderRadius: borderRadius.full, backgroundColor: trackColor ?? colors.border },
        style,
      ]}>
      <View
        style={{
          height,
          width: `${share * 100}%`,
          borderRadius: borderRadius.full,
          backgroundColor: color ?? colors.primary,
        }}
      />
    </View>
  );
}

/**
 * Clips the fill to the track's rounded ends, which matters when the fill is too short to follow
 * them itself.
 */
const styles = StyleSheet.create({ track: { overflow: 'hidden' } });
