/*
 * Draws a line in the theme's border colour, as thin as the screen can show, with the given
 * spacing both above and below it.
 */
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';

export function Divider({ spacing = 0 }: { spacing?: number }) {
  const { colors } = useTheme().theme;
  return (
    <View
      accessibilityRole="none"
      style={{
        height: StyleSheet.hairlineWidth,
        marginVertical: spacing,
        backgroundColor: colors.border,
      }}
    />
  );
}
