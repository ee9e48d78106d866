/*
 * Draws a thin label bar over a tall input bar for each field. The last tall bar stands outside
 * the loop, so it is there even when `fields` is 0.
 */
import { useTheme } from '../theme/ThemeProvider';
import { Skeleton } from './Skeleton';
import { Stack } from './Stack';

/** Stands in for a form whose record is still loading. */
export function SkeletonForm({ fields }: { fields: number }) {
  const { borderRadius } = useTheme().theme;
  return (
    <Stack gap="lg">
      {Array.from({ length: fields }, (_, field) => (
        <Stack key={field} gap="sm">
          <Skeleton width="30%" height={12} />
          <Skeleton height={48} borderRadius={borderRadius.md} />
        </Stack>
      ))}
      <Skeleton height={48} borderRadius={borderRadius.md} />
    </Stack>
  );
}
