import { View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { Skeleton } from './Skeleton';

interface SkeletonTextProps {
  lines?: number;
  lastLineWidth?: DimensionValue;
  lineHeight?: number;
  gap?: number;
  style?: StyleProp<ViewStyle>;
}

/** Stands in for a paragraph that is still loading. */
export function SkeletonText({
  lines = 3,
  lastLineWidth = '60%',
  lineHeight = 14,
  gap = 8,
  style,
}: SkeletonTextProps) {
  return (
    <View style={[{ gap }, style]}>
      {Array.from({ length: lines }, (_, line) => (
        <Skeleton key={line} height={lineHeight} width={line === lines - 1 ? lastLineWidth : '100%'} />
      ))}
    </View>
  );
}
