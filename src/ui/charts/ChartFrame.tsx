import type { ComponentProps, ReactNode } from 'react';
import { useWindowDimensions, View, type LayoutChangeEvent, type ViewStyle } from 'react-native';
import Svg, { G, Line, Text as SvgText } from 'react-native-svg';

import { layoutDirection } from '@/platform/layoutDirection';
import { legibleColor } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import { CHART_W, type ChartBaseline } from './chartParts';

interface ChartFrameProps {
  /** What the chart says, for those who can't see it. */
  accessibilityLabel: string;
  width: number;
  height: number;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

/**
 * The drawing as one picture, scaled into the width that it gets. A chart draws from the left to the right; where texts run
 * the other way, the whole of it is turned around.
 */
export const ChartFrame = ({ accessibilityLabel, width, height, onLayout, children }: ChartFrameProps) => (
  <View
    accessible
    accessibilityRole="image"
    accessibilityLabel={accessibilityLabel}
    onLayout={onLayout}
    style={[leftToRight, { width: '100%', height }]}>
    <Svg width="100%" height={height} viewBox={`0 0 ${width} ${height}`}>
      {layoutDirection.isRTL() ? <G transform={`translate(${width} 0) scale(-1 1)`}>{children}</G> : children}
    </Svg>
  </View>
);

const leftToRight = { writingDirection: 'ltr' } as ViewStyle; // or the browser turns the ends of the texts, too

const OTHER_END = { start: 'end', middle: 'middle', end: 'start' } as const;

type ChartTextProps = ComponentProps<typeof SvgText> & {
  x: number;
  textAnchor?: keyof typeof OTHER_END;
  fontSize?: number;
};

const LETTERS = 9;

/** By how much the letters of a chart grow with her text: larger ones would run into each other. */
export const useLetterScale = () => Math.min(Math.max(useWindowDimensions().fontScale, 1), 1.5);

/** Small letters in the drawing, of the app's own font. In a drawing that was turned they are turned back on their place. */
export function ChartText({ x, textAnchor = 'start', fontSize = LETTERS, ...props }: ChartTextProps) {
  const { colors, typography } = useTheme().theme;
  const scale = useLetterScale();
  const place = layoutDirection.isRTL()
    ? { x: 0, textAnchor: OTHER_END[textAnchor], transform: `translate(${x} 0) scale(-1 1)` }
    : { x, textAnchor };
  return (
    <SvgText
      fontWeight="600"
      fontFamily={typography.fontFamily}
      fill={legibleColor(colors.textSecondary, colors)}
      {...place}
      {...props}
      fontSize={fontSize * scale}
    />
  );
}

interface BaselineProps extends ChartBaseline {
  y: number;
  plotLeft: number;
  plotRight: number;
  opacity: number;
}

export const Baseline = ({ y, plotLeft, plotRight, color, dashed, opacity }: BaselineProps) => (
  <Line
    x1={plotLeft}
    x2={plotRight}
    y1={y}
    y2={y}
    stroke={color}
    strokeWidth={1.5}
    strokeDasharray={dashed === false ? undefined : '5 4'}
    opacity={opacity}
  />
);

interface BaselineLabelProps extends ChartBaseline {
  x: number;
  y: number;
  textAnchor?: 'start' | 'end';
}

const CORNER = { x: CHART_W - 12, y: 13 };
const SAMPLE = 14; // two dashes

/**
 * Stands on the line, and keeps what is drawn below it away from its letters. Enlarged ones find no room there: they stand in
 * the corner above all that is drawn, beside a piece of the line.
 */
export function BaselineLabel({ x, y, textAnchor = 'end', ...line }: BaselineLabelProps) {
  const { colors } = useTheme().theme;
  const isEnlarged = useLetterScale() > 1;
  const { color, label } = line;
  if (!label) return null;
  const place = isEnlarged
    ? { x: CORNER.x - SAMPLE - 5, y: CORNER.y, textAnchor: 'end' as const }
    : { x, y, textAnchor };
  const halo = { stroke: colors.surfaceElevated, strokeWidth: 3, strokeLinejoin: 'round' } as const;
  return (
    <>
      {isEnlarged && (
        <Baseline {...line} y={CORNER.y - 5} plotLeft={CORNER.x - SAMPLE} plotRight={CORNER.x} opacity={1} />
      )}
      <ChartText {...place} {...halo} fill={colors.surfaceElevated}>
        {label}
      </ChartText>
      <ChartText {...place} fill={legibleColor(color, colors)}>
        {label}
      </ChartText>
    </>
  );
}
