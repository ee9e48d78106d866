import { View } from 'react-native';

import { Card, Skeleton, useTheme } from '@/ui';
import { reminderStyles } from './ReminderCard';

export function RemindersLoadingSkeleton() {
  const { spacing } = useTheme().theme;
  return (
    <View style={{ gap: spacing.sm }}>
      <Row />
      <Row />
    </View>
  );
}

function Row() {
  const { spacing, borderRadius } = useTheme().theme;
  return (
    <Card style={reminderStyles.row}>
      <Skeleton width={40} height={40} borderRadius={borderRadius.full} />
      <View style={[reminderStyles.texts, { gap: spacing.xs }]}>
        <Skeleton width="60%" height={14} />
        <Skeleton width="35%" height={10} />
      </View>
      <Skeleton width={96} height={44} borderRadius={borderRadius.md} />
    </Card>
  );
}
