import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { legibleColor } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import type { ThemeColors } from '../theme/types';
import { Text } from './Text';

const variants = {
  default: 'primary',
  success: 'success',
  error: 'error',
  warning: 'warning',
} satisfies Record<string, keyof ThemeColors>;

export interface BadgeProps {
  label: string;
  variant?: keyof typeof variants;
  /** Six hex digits, in place of the variant's colour. */
  color?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** A word about the state of something. In a button it is a part of what that says, no stop of its own. */
export function Badge({ label, variant = 'default', color, accessibilityLabel, style }: BadgeProps) {
  const { colors, borderRadius } = useTheme().theme;
  const tone = color ?? colors[variants[variant]];
  return (
    <View style={[styles.box, { backgroundColor: `${tone}20`, borderRadius: borderRadius.sm }, style]}>
      <Text
        variant="caption"
        accessibilityLabel={accessibilityLabel}
        style={{ color: legibleColor(tone, colors) }}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 6, paddingVertical: 2 },
});
