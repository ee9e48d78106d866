/*
 * Draws an icon in the middle of a square tile with rounded corners. The icon goes through Icon,
 * which may deepen a pale colour, so what is seen can differ from the colour passed in.
 */
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import { Icon, type IconName } from './Icon';

interface IconBadgeProps {
  icon: IconName;
  color?: string;
  backgroundColor?: string;
  /**
   * The side of the tile. The icon takes 0.47 of it, rounded: 38 gives 17.86, so 18.
   */
  size?: number;
}

/** An icon on a tile, at the start of a row or a card. */
export function IconBadge({ icon, color, backgroundColor, size = 38 }: IconBadgeProps) {
  const { colors, borderRadius } = useTheme().theme;
  return (
    <View
      style={[
        styles.tile,
        {
          width: size,
          height: size,
          borderRadius: borderRadius.md,
          backgroundColor: backgroundColor ?? colors.surface,
        },
      ]}>
      <Icon name={icon} size={Math.round(size * 0.47)} color={color ?? colors.primary} />
    </View>
  );
}

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
