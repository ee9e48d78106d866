import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { legibleColor } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import type { IconName } from './icon';

interface IconBadgeProps {
  icon: IconName;
  color?: string;
  backgroundColor?: string;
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
      <Ionicons
        name={icon}
        size={Math.round(size * 0.47)}
        color={legibleColor(color ?? colors.primary, colors)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
