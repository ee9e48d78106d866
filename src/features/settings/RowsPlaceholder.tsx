import { StyleSheet } from 'react-native';

import { Row, Skeleton, useTheme } from '@/ui';

/** Stands in for rows of a label and its value, or its switch, while they load. */
export function RowsPlaceholder({ count }: { count: number }) {
  const { spacing } = useTheme().theme;
  return Array.from({ length: count }, (_none, row) => (
    <Row key={row} justify="space-between" style={[styles.row, { paddingHorizontal: spacing.lg }]}>
      <Skeleton width="40%" />
      <Skeleton width="20%" />
    </Row>
  ));
}

const styles = StyleSheet.create({
  row: { minHeight: 52 },
});
