import { StyleSheet } from 'react-native';

import { ListGroup, Row, Skeleton, Stack, useTheme } from '@/ui';
import { Columns } from './Columns';

/** The widths of each group's title and of its rows' labels. */
const GROUPS = [
  { title: 100, labels: [120, 105, 110, 95] },
  { title: 90, labels: [145] },
  { title: 55, labels: [110, 115] },
  { title: 50, labels: [100, 60] },
];

export function LoadingSkeleton() {
  const { spacing } = useTheme().theme;
  return GROUPS.map(({ title, labels }) => (
    <Stack key={title} gap="sm">
      <Skeleton width={title} height={12} />
      <ListGroup>
        {labels.map((width) => (
          <Row key={width} justify="space-between" style={[styles.row, { paddingHorizontal: spacing.lg }]}>
            <Skeleton width={width} />
            <Columns>
              <Skeleton width={44} height={28} borderRadius={14} />
              <Skeleton width={44} height={28} borderRadius={14} />
            </Columns>
          </Row>
        ))}
      </ListGroup>
    </Stack>
  ));
}

const styles = StyleSheet.create({
  row: { minHeight: 52 },
});
