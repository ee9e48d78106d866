/*
 * Draws one petal six times around the centre of a 100 by 100 box, so size scales it as a whole.
 */
import Svg, { Circle, Path } from 'react-native-svg';

import { useTheme } from '@/ui';

/**
 * Begins and ends at 50 50, the point it is turned around, so the petals meet there.
 */
const PETAL = 'M50 50C34 38 34 18 50 4C66 18 66 38 50 50Z';
/**
 * One petal each, 60 degrees apart: the entry 0.4 has index 3 and stands at 180. Six of them close
 * the circle.
 */
const PETAL_STRENGTHS = [1, 0.75, 0.55, 0.4, 0.55, 0.75];

/** The flower of our icon, in the colours of her theme. Decoration only. */
export function Blossom({ size }: { size: number }) {
  const { colors } = useTheme().theme;
  return (
    <Svg width={size} height={size} viewBox="0 0 100 100">
      {PETAL_STRENGTHS.map((strength, i) => (
        <Path
          key={i}
          d={PETAL}
          transform={`rotate(${i * 60} 50 50)`}
          fill={colors.primary}
          fillOpacity={strength}
        />
      ))}
      <Circle cx={50} cy={50} r={10} fill={colors.period} />
    </Svg>
  );
}
