import { Row, Skeleton, Stack } from '@/ui';

/** In the shape of a streak that runs. */
export function StreakSkeleton() {
  return (
    <Stack gap="xs">
      <Row gap="sm">
        <Skeleton width={24} height={21} />
        <Skeleton width={130} height={21} />
      </Row>
      <Row gap="sm">
        <Skeleton width={60} height={17} />
        <Skeleton width={80} height={17} />
      </Row>
    </Stack>
  );
}
