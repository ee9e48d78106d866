import { StyleSheet, View } from 'react-native';

import { Skeleton, useTheme } from '@/ui';

/** In the shape of a streak that runs. */
export function StreakSkeleton() {
  const { spacing } = useTheme().theme;
  return (
    <View style={{ gap: spacing.xs }}>
      <View style={[styles.row, { gap: spacing.sm }]}>
        <Skeleton width={24} height={21} />
        <Skeleton width={130} height={21} />
      </View>
      <View style={[styles.row, { gap: spacing.sm }]}>
        <Skeleton width={60} height={17} />
        <Skeleton width={80} height={17} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
