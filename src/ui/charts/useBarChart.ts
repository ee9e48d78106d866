import { useMemo } from 'react';

import {
  bandRect,
  CHART_W,
  rangeOf,
  scaleTo,
  type ChartBaseline,
  type Domain,
  type ValueBand,
} from './chartParts';

export const BAR_CHART_W = CHART_W;

export interface BarDatum {
  value: number;
  /** Below the bar. */
  label: string;
  /** Inside the top of the bar. */
  caption?: string;
  highlight?: boolean;
}

export interface BarChartInput {
  /** From the start edge on. */
  bars: BarDatum[];
  height?: number;
  /** The values at the bottom and at the top, instead of what the data asks for. */
  yDomain?: Domain;
  valueBand?: ValueBand;
  baseline?: ChartBaseline;
}

interface Shape {
  width: number;
  side: number;
  top: number;
  bottom: number;
  /** How far the top of the lowest bar lies above the ground at least. */
  minRise: number;
  barWidth: (slot: number) => number;
}

const STANDARD: Shape = {
  width: BAR_CHART_W,
  side: 12,
  top: 14,
  bottom: 22,
  minRise: 0,
  barWidth: (slot) => Math.min(0.62 * slot, 42),
};

const COMPACT_GAP = 6;

/** Fills its whole width: half a gap lies beyond either edge. */
export const compactShape = (width: number): Shape => ({
  width,
  side: -COMPACT_GAP / 2,
  top: 0,
  bottom: 20,
  minRise: 8,
  barWidth: (slot) => slot - COMPACT_GAP,
});

export function barChartLayout(
  { bars, height = 150, yDomain, valueBand, baseline }: BarChartInput,
  shape: Shape = STANDARD,
) {
  const { width, side, top } = shape;
  const bottom = height - shape.bottom;
  const values = [
    ...bars.map(({ value }) => value),
    ...(baseline ? [baseline.value] : []),
    ...(valueBand ? [valueBand.from, valueBand.to] : []),
  ];
  const range = rangeOf(values, yDomain);
  const scaleY = scaleTo(yDomain ? range : withRoom(range), { top, bottom });

  const slot = (width - 2 * side) / Math.max(bars.length, 1);
  const barWidth = shape.barWidth(slot);
  const lastLowBar = baseline ? bars.findLastIndex(({ value }) => value <= baseline.value) : -1;

  return {
    width,
    plotLeft: Math.max(side, 0),
    plotRight: width - Math.max(side, 0),
    bandRect: valueBand ? bandRect(valueBand, scaleY) : null,
    baselineY: baseline ? scaleY(baseline.value) : null,
    /** Its label ends at the right, or above the last bar that leaves it room. */
    baselineLabelX: width - side - slot * (lastLowBar < 0 ? 0 : bars.length - 1 - lastLowBar),
    bars: bars.map(({ value, label, caption, highlight = false }, place) => {
      const y = Math.min(scaleY(value), bottom - shape.minRise);
      return {
        x: side + slot * (place + 0.5) - barWidth / 2,
        y,
        width: barWidth,
        height: Math.max(bottom - y, 2),
        label,
        caption,
        highlight,
        captionY: Math.min(y + 16, bottom - 4),
        labelY: height - 6,
      };
    }),
  };
}

/** The lowest bar needs some height, the highest some air. */
function withRoom([low, high]: Domain): Domain {
  const floor = Math.max(0, low - (high - low) / 2);
  return [floor, high + 0.15 * (high - floor)];
}

/** Worked out again only when an input changes. */
export function useBarChart({ bars, height, yDomain, valueBand, baseline }: BarChartInput, shape?: Shape) {
  return useMemo(
    () => barChartLayout({ bars, height, yDomain, valueBand, baseline }, shape),
    [bars, height, yDomain, valueBand, baseline, shape],
  );
}
