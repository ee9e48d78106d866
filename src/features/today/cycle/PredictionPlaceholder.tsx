import { Card, Skeleton, useTheme } from '@/ui';

/** With four rows. What stands below shall not move when the prediction arrives. */
const USUAL_HEIGHT = 196;

export function PredictionPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.sm, minHeight: USUAL_HEIGHT }}>
      <Skeleton height={16} width="40%" />
      <Skeleton height={14} width="80%" />
      <Skeleton height={14} width="65%" />
    </Card>
  );
}
