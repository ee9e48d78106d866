/*
 * Draws a bar chart from a layout that useBarChart works out: the data goes in as it came, and the
 * places that come back are painted unchanged. A compact chart also measures its own frame, and a
 * new width leads to a new shape and so to a new layout. The order of the elements is the order of
 * painting: the band and the baseline lie under the bars, the baseline's label over them.
 */
import { useMemo, useState } from 'react';
import { Path, Rect } from 'react-native-svg';

import { readableOn } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import { Baseline, BaselineLabel, ChartFrame, ChartText } from './ChartFrame';
import { BAR_CHART_W, compactShape, useBarChart, type BarChartInput } from './useBarChart';

interface BarChartProps extends BarChartInput {
  color: string;
  highlightColor: string;
  /** What the chart says, for those who can't see it. */
  accessibilityLabel: string;
  /** Bars that fill the whole width of a small card. */
  compact?: boolean;
}

/** How a few values compare, each with its label below. */
export function BarChart({
  color,
  highlightColor,
  accessibilityLabel,
  compact = false,
  ...input
}: BarChartProps) {
  const { colors, typography } = useTheme().theme;
  // The layout gets the height without this default and has the same one of its own. The two must
  // agree, or the bars would not fit the frame.
  const { height = 150, valueBand, baseline } = input;
  // Until the frame is measured, a compact chart is laid out for the standard width of 320.
  // Afterwards the drawing is as wide as its frame, so nothing in it is scaled.
  const [ownWidth, setOwnWidth] = useState(BAR_CHART_W);
  // Kept between renders, because useBarChart compares the shape by identity: a new object each
  // time would have the layout worked out again. With undefined the layout falls back to its
  // standard shape.
  const shape = useMemo(() => (compact ? compactShape(ownWidth) : undefined), [compact, ownWidth]);
  const { width, bars, plotLeft, plotRight, bandRect, baselineY, baselineLabelX } = useBarChart(input, shape);

  return (
    <ChartFrame
      accessibilityLabel={accessibilityLabel}
      width={width}
      height={height}
      onLayout={compact ? ({ nativeEvent }) => setOwnWidth(nativeEvent.layout.width) : undefined}>
      {valueBand && bandRect && (
        <Rect
          x={plotLeft}
          width={plotRight - plotLeft}
          rx={4}
          fill={valueBand.color}
          opacity={valueBand.opacity ?? 0.14}
          {...bandRect}
        />
      )}
      {baseline && baselineY !== null && (
        <Baseline
          {...baseline}
          y={baselineY}
          plotLeft={plotLeft}
          plotRight={plotRight}
          opacity={0.65}
          dashed
        />
      )}
      {bars.map((bar, place) => {
        const middle = bar.x + bar.width / 2;
        // The caption's colour is chosen against this fill, so it stays readable on a highlighted
        // bar, too.
        const fill = bar.highlight ? highlightColor : color;
        return [
          compact ? (
            <Path key={`bar ${place}`} d={standingBar(bar)} fill={fill} />
          ) : (
            <Rect
              key={`bar ${place}`}
              x={bar.x}
              y={bar.y}
              width={bar.width}
              height={bar.height}
              rx={6}
              fill={fill}
            />
          ),
          !!bar.caption && (
            <ChartText
              key={`caption ${place}`}
              x={middle}
              y={bar.captionY}
              textAnchor="middle"
              fontSize={10}
              fontWeight="800"
              fill={readableOn(fill, colors.surfaceElevated)}>
              {bar.caption}
            </ChartText>
          ),
          <ChartText
            key={`label ${place}`}
            x={middle}
            y={bar.labelY}
            textAnchor="middle"
            {...(compact && { fontSize: typography.sizes.sm, fontWeight: '400' })}>
            {bar.label}
          </ChartText>,
        ];
      })}
      {baseline && baselineY !== null && <BaselineLabel {...baseline} x={baselineLabelX} y={baselineY - 4} />}
    </ChartFrame>
  );
}

/** Round above, flat on the ground. */
function standingBar({ x, y, width, height }: { x: number; y: number; width: number; height: number }) {
  // At most half the width, or the two corners would run into each other: a bar 6 wide gets 3. The
  // height needs no limit, as the compact shape makes each bar at least 8 high.
  const r = Math.min(4, width / 2);
  // Runs clockwise from the bottom left. With x 0, y 80, width 96 and height 8 it rises from 88 to
  // 84, bends to (4, 80), goes on to (92, 80), bends to (96, 84) and drops back to 88.
  return `M ${x} ${y + height} V ${y + r} Q ${x} ${y} ${x + r} ${y} H ${x + width - r} Q ${x + width} ${y} ${x + width} ${y + r} V ${y + height} Z`;
}
