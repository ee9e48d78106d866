import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '@/ui';

/** Tiles in rows. What is left of the last row goes to its tiles. */
export function TileGrid({ children }: { children: ReactNode }) {
  const { spacing } = useTheme().theme;
  return <View style={[styles.grid, { gap: spacing.sm }]}>{children}</View>;
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  third: { flexBasis: '30%', flexGrow: 1 },
  half: { flexBasis: '46%', flexGrow: 1 },
});

export const thirdOfRow = styles.third;
export const halfOfRow = styles.half;
