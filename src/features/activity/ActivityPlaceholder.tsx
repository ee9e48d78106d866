import { Card, Skeleton, SkeletonText, Stack, useTheme } from '@/ui';
import { StreakSkeleton } from './streak/StreakSkeleton';

/** The Activity screen until it is known how much room each of its parts takes. */
export function ActivityPlaceholder() {
  return (
    <>
      <StreakSkeleton />
      <SectionPlaceholder lines={2} />
      <SectionPlaceholder lines={6} />
      <SectionPlaceholder lines={6} />
    </>
  );
}

function SectionPlaceholder({ lines }: { lines: number }) {
  const { spacing } = useTheme().theme;
  return (
    <Stack gap="md">
      <Skeleton height={20} width="35%" />
      <Card>
        <SkeletonText lines={lines} gap={spacing.lg} />
      </Card>
    </Stack>
  );
}
