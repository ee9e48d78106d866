/*
 * Draws a stack of bars at full width, except the last, which takes `lastLineWidth` and ends the
 * block as a paragraph would. With `lines` at 1, the single bar is also the last and gets 60%.
 */
import { type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { Skeleton } from './Skeleton';
import { Stack } from './Stack';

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
    <Stack gap={gap} style={style}>
      {Array.from({ length: lines }, (_, line) => (
        <Skeleton key={line} height={lineHeight} width={line === lines - 1 ? lastLineWidth : '100%'} />
      ))}
    </Stack>
  );
}
