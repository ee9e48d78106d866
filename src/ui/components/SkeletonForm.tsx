import { View } from 'react-native';

import { useTheme } from '../theme/ThemeProvider';
import { Skeleton } from './Skeleton';

/** Stands in for a form whose record is still loading. */
export function SkeletonForm({ fields }: { fields: number }) {
  const { spacing, borderRadius } = useTheme().theme;
  return (
    <View style={{ gap: spacing.lg }}>
      {Array.from({ length: fields }, (_, field) => (
        <View key={field} style={{ gap: spacing.sm }}>
          <Skeleton width="30%" height={12} />
          <Skeleton height={48} borderRadius={borderRadius.md} />
        </View>
      ))}
      <Skeleton height={48} borderRadius={borderRadius.md} />
    </View>
  );
}
