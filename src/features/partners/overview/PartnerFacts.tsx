import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { legibleColor, Row, Text, useTheme } from '@/ui';

/** A few words about a partner's day in a row. */
export const PartnerFacts = ({ children }: { children: ReactNode }) => (
  <Row align="center" wrap style={styles.facts}>
    {children}
  </Row>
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
  facts: { columnGap: 10, rowGap: 6 },
  badge: { paddingHorizontal: 8, paddingVertical: 2 },
  label: { fontWeight: '700' },
});
