import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { legibleColor, Text, useTheme } from '@/ui';

/** A few words about a partner's day in a row. */
export const PartnerFacts = ({ children }: { children: ReactNode }) => (
  <View style={styles.facts}>{children}</View>
);

/** One of them that stands out, in the colour of its phase. */
export function PartnerBadge({ label, color }: { label: string; color: string }) {
  const { colors, borderRadius } = useTheme().theme;
  return (
    <View style={[styles.badge, { backgroundColor: `${color}18`, borderRadius: borderRadius.sm }]}>
      <Text variant="caption" style={[styles.label, { color: legibleColor(color, colors) }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10, rowGap: 6 },
  badge: { paddingHorizontal: 8, paddingVertical: 2 },
  label: { fontWeight: '700' },
});
