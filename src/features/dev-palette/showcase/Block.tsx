/*
 * Frames a sample of the showcase: a label above its children, which are stacked in a column or,
 * with isRow, set side by side and wrapped.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Stack, Text } from '@/ui';

interface BlockProps {
  title: string;
  /** Side by side, as far as there is room. */
  isRow?: boolean;
  children: ReactNode;
}

export function Block({ title, isRow = false, children }: BlockProps) {
  return (
    <Stack gap="sm">
      <Text variant="label" color="textSecondary">
        {title}
      </Text>
      <View style={isRow ? styles.row : styles.column}>{children}</View>
    </Stack>
  );
}

/**
 * Both layouts space the children by 8, so samples need no margins between them.
 */
const styles = StyleSheet.create({
  column: { gap: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
