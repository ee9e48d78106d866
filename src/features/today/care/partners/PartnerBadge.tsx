/*
 * Shows a short label on a faint tint of the given colour, with the text in a shade from
 * legibleColor.
 */
import { StyleSheet, View } from 'react-native';

import { legibleColor, Text, useTheme } from '@/ui';

/** A word about a partner's day, in the colour of its phase. */
export function PartnerBadge({ label, color }: { label: string; color: string }) {
  const { colors, borderRadius } = useTheme().theme;
  // The appended 18 is a hexadecimal alpha of 24 / 255, about 9 percent, so color has to be a
  // six-digit hex value.
  return (
    <View style={[styles.badge, { backgroundColor: `${color}18`, borderRadius: borderRadius.sm }]}>
      <Text variant="caption" style={[styles.label, { color: legibleColor(color, colors) }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { paddingHorizontal: 8, paddingVertical: 2 },
  label: { fontWeight: '700' },
});
