/*
 * Draws two loading bars in an accent card, spaced like the lines of CycleCard.
 */
import { Card, Skeleton, useTheme } from '@/ui';

export function CyclePlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card variant="accent" style={{ gap: spacing.xs }}>
      <Skeleton height={16} width="55%" />
      <Skeleton height={12} width="65%" />
    </Card>
  );
}
