/*
 * Draws a themed surface box with a title bar, 40% wide, above two thin text bars. The caller's
 * `style` comes last in the array, so it can override the box's colour, radius and padding.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import { Skeleton } from './Skeleton';
import { SkeletonText } from './SkeletonText';

/** Stands in for a card of a title and a few words. */
export function SkeletonCard({ style }: { style?: StyleProp<ViewStyle> }) {
  const { colors, borderRadius, spacing } = useTheme().theme;
  return (
    <View
      style={[
        { backgroundColor: colors.surface, borderRadius: borderRadius.md, padding: spacing.lg },
        style,
      ]}>
      <Skeleton width="40%" height={20} style={{ marginBottom: spacing.md }} />
      <SkeletonText lines={2} lineHeight={12} />
    </View>
  );
}
