import { Card, Skeleton, Stack, useTheme } from '@/ui';
import { reminderStyles } from './ReminderCard';

export function RemindersLoadingSkeleton() {
  return (
    <Stack gap="sm">
      <ReminderPlaceholder />
      <ReminderPlaceholder />
    </Stack>
  );
}

function ReminderPlaceholder() {
  const { borderRadius } = useTheme().theme;
  return (
    <Card style={reminderStyles.row}>
      <Skeleton width={40} height={40} borderRadius={borderRadius.full} />
      <Stack gap="xs" style={reminderStyles.texts}>
        <Skeleton width="60%" height={14} />
        <Skeleton width="35%" height={10} />
      </Stack>
      <Skeleton width={96} height={44} borderRadius={borderRadius.md} />
    </Card>
  );
}
