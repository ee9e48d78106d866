/*
 * Draws a line chart: useLineChart turns the input into rectangles, paths, dots and label places,
 * and the elements follow in the order in which they lie over each other. The bands come first,
 * then the baseline, the lines, their dots and the markers; the baseline's label and the texts of
 * the x axis lie on top.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import { useTheme } from '../theme/ThemeProvider';
import { Baseline, BaselineLabel, ChartFrame, ChartText, useLetterScale } from './ChartFrame';
import { useLineChart, type LineChartInput } from './useLineChart';

export interface AxisLabel {
  /**
   * A place on the x axis, counted from 0 like the data of a series. It is also the key of its
   * text, so two labels can't share one.
   */
  index: number;
  text: string;
}

/** Half of a letter below the chart, in the usual size. */
const HALF_LETTER = 2.4;

interface LineChartProps extends LineChartInput {
  xLabels?: AxisLabel[];
  /** What the chart says, for those who can't see it. */
  accessibilityLabel: string;
}

/** Values day by day as smooth lines, with a gap where there are none. */
export function LineChart({ xLabels = [], accessibilityLabel, ...input }: LineChartProps) {
  const { colors } = useTheme().theme;
  const { height = 150, baseline } = input;
  // ChartText enlarges its letters by this same factor, so the room kept for the x labels has to
  // grow with it.
  const letterScale = useLetterScale();
  // The rest object is new at each render, but the hook compares its fields one by one: the layout
  // is kept as long as the caller passes the same arrays and objects.
  const layout = useLineChart(input);
  // It is null only without a baseline. It is compared with null further down because 0 is a valid
  // height in the drawing.
  const { width, plotLeft, plotRight, baselineY } = layout;

  // The last place lies at 308, which leaves 12 units to the right edge. In the usual size a label
  // of 5 letters just fits there (5 * 2.4 = 12), while one of 6 moves to 305.6; at a factor of 1.5
  // one of 5 moves to 302.
  return (
    <ChartFrame accessibilityLabel={accessibilityLabel} width={width} height={height}>
      {layout.indexRects.map(({ color, ...rect }, place) => (
        <Rect key={`days ${place}`} y={8} height={height - 24} rx={4} fill={color} {...rect} />
      ))}
      {layout.valueRects.map(({ color, ...rect }, place) => (
        <Rect
          key={`values ${place}`}
          x={plotLeft}
          width={plotRight - plotLeft}
          rx={4}
          fill={color}
          {...rect}
        />
      ))}
      {baseline && baselineY !== null && (
        <Baseline y={baselineY} plotLeft={plotLeft} plotRight={plotRight} opacity={0.7} {...baseline} />
      )}
      {layout.yLabels.map(({ y, text }) => (
        <ChartText key={y} x={4} y={y}>
          {text}
        </ChartText>
      ))}
      {layout.seriesPaths.map(({ key, path, color, strokeWidth, dashed }) => (
        <Path
          key={key}
          d={path}
          fill="none"
          stroke={color}
          strokeWidth={strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeDasharray={dashed ? '5 4' : undefined}
        />
      ))}
      {layout.seriesDots.flatMap(({ key, color, radius, points }) =>
        points.map(({ x, y }) => <Circle key={`${key} ${x}`} cx={x} cy={y} r={radius} fill={color} />),
      )}
      {layout.markerPoints.map(({ color, radius, point }, place) => (
        <Circle
          key={`marker ${place}`}
          cx={point.x}
          cy={point.y}
          r={radius}
          fill={color}
          stroke={colors.surfaceElevated}
          strokeWidth={2}
        />
      ))}
      {baseline && layout.baselineLabel && <BaselineLabel {...baseline} {...layout.baselineLabel} />}
      {xLabels.map(({ index, text }) => (
        <ChartText
          key={`label ${index}`}
          x={Math.min(layout.scaleX(index), width - text.length * HALF_LETTER * letterScale)} // or its end is cut off
          y={height - 6}
          textAnchor="middle">
          {text}
        </ChartText>
      ))}
    </ChartFrame>
  );
}
