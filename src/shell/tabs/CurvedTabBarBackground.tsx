import { memo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';

import type { Theme } from '@/ui';

export const BAR_HEIGHT = 70;
const HUMP_HEIGHT = 20;
const HUMP_SHARE = 0.28;

/** The phone's tab bar: flat, with a smooth hump that carries the raised button in the middle. */
export const CurvedTabBarBackground = memo(function CurvedTabBarBackground({ theme }: { theme: Theme }) {
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const height = BAR_HEIGHT + bottom + HUMP_HEIGHT;

  return (
    <Svg aria-hidden width={width} height={height} style={[styles.canvas]}>
      <Path
        d={outline(width, height)}
        fill={theme.colors.surface}
        stroke={theme.colors.border}
        strokeWidth={0.5}
      />
    </Svg>
  );
});

function outline(width: number, height: number): string {
  const hump = width * HUMP_SHARE;
  const centre = width / 2;
  const start = centre - hump / 2;
  const end = centre + hump / 2;
  const edge = HUMP_HEIGHT;
  return [
    `M 0 ${edge} L ${start} ${edge}`,
    `C ${start + 0.25 * hump} ${edge} ${centre - 0.2 * hump} 0 ${centre} 0`,
    `C ${centre + 0.2 * hump} 0 ${end - 0.25 * hump} ${edge} ${end} ${edge}`,
    `L ${width} ${edge} L ${width} ${height} L 0 ${height} Z`,
  ].join(' ');
}

const styles = StyleSheet.create({ canvas: { position: 'absolute', top: -HUMP_HEIGHT, left: 0 } });
