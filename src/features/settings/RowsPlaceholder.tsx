import { StyleSheet, View } from 'react-native';

import { Skeleton, useTheme } from '@/ui';

/** Stands in for rows of a label and its value, or its switch, while they load. */
export function RowsPlaceholder({ count }: { count: number }) {
  const { spacing } = useTheme().theme;
  return Array.from({ length: count }, (_none, row) => (
    <View key={row} style={[styles.row, { paddingHorizontal: spacing.lg }]}>
      <Skeleton width="40%" />
      <Skeleton width="20%" />
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
