import { Card, Skeleton, useTheme } from '@/ui';

/** With a hint below the question. What stands below shall not move when it arrives. */
const USUAL_HEIGHT = 132;

export function PeriodQuestionPlaceholder() {
  const { spacing, borderRadius } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.lg, minHeight: USUAL_HEIGHT }}>
      <Skeleton height={20} width="60%" />
      <Skeleton height={44} borderRadius={borderRadius.md} />
    </Card>
  );
}
