import { StyleSheet, type DimensionValue } from 'react-native';

import { Card, Row, Skeleton, Stack, useTheme } from '@/ui';
import { CyclePlaceholder } from './cycle/CyclePlaceholder';
import { PredictionPlaceholder } from './cycle/PredictionPlaceholder';

/** The Today tab while her cycle is loading, in the shape of what will stand there. */
export function TodayPlaceholder() {
  const { spacing, borderRadius } = useTheme().theme;
  return (
    <Stack gap="md">
      <CyclePlaceholder />
      <Card style={{ gap: spacing.sm }}>
        <Skeleton height={16} width="35%" />
        <LabelAndValue start="40%" end="25%" />
        <LabelAndValue start="35%" end="20%" />
        <LabelAndValue start="30%" end="15%" />
        <Skeleton height={4} borderRadius={borderRadius.full} />
        <Skeleton height={12} width="40%" />
      </Card>
      <PredictionPlaceholder />
      <Card style={styles.person}>
        <Skeleton height={36} width={36} borderRadius={18} />
        <Stack gap="xs" style={styles.name}>
          <Skeleton height={14} width="45%" />
          <Skeleton height={10} width="25%" />
        </Stack>
        <Skeleton height={44} width={70} borderRadius={borderRadius.md} />
      </Card>
      <Skeleton height={48} borderRadius={borderRadius.md} />
      <Card style={{ gap: spacing.sm }}>
        <Skeleton height={16} width="35%" />
        <Skeleton height={14} width="70%" />
      </Card>
    </Stack>
  );
}

function LabelAndValue({ start, end }: { start: DimensionValue; end: DimensionValue }) {
  return (
    <Row justify="space-between">
      <Skeleton height={14} width={start} />
      <Skeleton height={14} width={end} />
    </Row>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
