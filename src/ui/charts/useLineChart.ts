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

export interface LineSeries {
  /** Names it to the markers. */
  key: string;
  color: string;
  /** A value for each place on the x axis, or null. */
  data: (number | null)[];
  /** On every value. Without them, one that stands alone has a small dot all the same. */
  showDots?: boolean;
  dashed?: boolean;
  strokeWidth?: number;
}

export interface IndexBand {
  fromIndex: number;
  toIndex: number;
  color: string;
  opacity?: number;
}

export interface ChartMarker {
  index: number;
  seriesKey: string;
  color: string;
  radius?: number;
}

export interface LineChartInput {
  /** Later ones lie on top. */
  series: LineSeries[];
  /** How many places the x axis has. */
  xCount: number;
  height?: number;
  /** The values at the bottom and at the top, instead of what the data asks for. They are written at the axis. */
  yDomain?: Domain;
  valueBands?: ValueBand[];
  indexBands?: IndexBand[];
  markers?: ChartMarker[];
  baseline?: ChartBaseline;
}

export interface Point {
  x: number;
  y: number;
}

const PLOT = { left: 30, right: CHART_W - 12, top: 14 };
const BOTTOM_MARGIN = 22;
const STROKE_WIDTH = 2.6;
const DOT_RADIUS = 3.2;

export function lineChartLayout({
  series,
  xCount,
  height = 150,
  yDomain,
  valueBands = [],
  indexBands = [],
  markers = [],
  baseline,
}: LineChartInput) {
  const bottom = height - BOTTOM_MARGIN;
  const values = series.flatMap(({ data }) => data.filter((value) => value != null));
  const range = rangeOf(baseline ? [...values, baseline.value] : values, yDomain);
  const domain = yDomain ? range : withMargins(range);
  const scaleY = scaleTo(domain, { top: PLOT.top, bottom });
  const scaleX = (index: number) => PLOT.left + (index / Math.max(xCount - 1, 1)) * (PLOT.right - PLOT.left);
  const place = ({ index, value }: Entry): Point => ({ x: scaleX(index), y: scaleY(value) });

  return {
    width: CHART_W,
    plotLeft: PLOT.left,
    plotRight: PLOT.right,
    scaleX,
    scaleY,
    seriesPaths: series.map(({ key, color, data, dashed = false, strokeWidth = STROKE_WIDTH }) => ({
      key,
      color,
      dashed,
      strokeWidth,
      path: runsOf(data)
        .map((run) => buildSmoothPath(run.map(place)))
        .join(' '),
    })),
    seriesDots: series.map(({ key, color, data, showDots, strokeWidth = STROKE_WIDTH }) => {
      const runs = runsOf(data);
      const dotted = showDots ? runs : runs.filter((run) => run.length === 1); // a line needs two values
      return {
        key,
        color,
        radius: showDots ? DOT_RADIUS : strokeWidth,
        points: dotted.flat().map(place),
      };
    }),
    markerPoints: markers.flatMap(({ index, seriesKey, color, radius = 4.5 }) => {
      const value = series.find(({ key }) => key === seriesKey)?.data[index];
      return value == null ? [] : [{ color, radius, point: place({ index, value }) }];
    }),
    valueRects: valueBands.map(({ color, opacity = 0.14, ...band }) => ({
      ...bandRect(band, scaleY),
      color,
      opacity,
    })),
    indexRects: indexBands.map(({ fromIndex, toIndex, color, opacity = 0.13 }) => ({
      x: scaleX(fromIndex),
      width: Math.max(scaleX(toIndex) - scaleX(fromIndex), 0),
      color,
      opacity,
    })),
    baselineY: baseline ? scaleY(baseline.value) : null,
    baselineLabel:
      baseline &&
      labelPlace(
        scaleY(baseline.value),
        series.flatMap(({ data }) => runsOf(data).flat().map(place)),
      ),
    yLabels: yDomain
      ? [
          { y: scaleY(domain[1]) + 4, text: toOneDecimal(domain[1]) },
          { y: scaleY(domain[0]), text: toOneDecimal(domain[0]) },
        ]
      : [],
  };
}

type LabelPlace = Point & { textAnchor: 'start' | 'end' };

const LABEL = { width: 64, height: 14 };

/** At either end of the line, above or below it: where none of the values would be covered, if there is such a place. */
function labelPlace(lineY: number, points: Point[]): LabelPlace {
  const places: LabelPlace[] = [
    { x: PLOT.right, textAnchor: 'end', y: lineY - 4 },
    { x: PLOT.right, textAnchor: 'end', y: lineY + 11 },
    { x: PLOT.left, textAnchor: 'start', y: lineY - 4 },
    { x: PLOT.left, textAnchor: 'start', y: lineY + 11 },
  ];
  const covered = ({ x, y }: Point) =>
    points.filter(
      (point) => Math.abs(point.x - x) < LABEL.width && point.y < y + 4 && point.y > y - LABEL.height,
    ).length;
  return places.sort((a, b) => covered(a) - covered(b))[0]!;
}

const withMargins = ([low, high]: Domain): Domain => {
  const margin = 0.12 * (high - low);
  return [low - margin, high + margin];
};

const toOneDecimal = (value: number): string => String(Math.round(value * 10) / 10);

interface Entry {
  index: number;
  value: number;
}

/** The stretches without a gap: where she logged nothing, the line breaks off. */
export function runsOf(data: (number | null)[]): Entry[][] {
  const runs: Entry[][] = [];
  data.forEach((value, index) => {
    if (value == null) return;
    if (index === 0 || data[index - 1] == null) runs.push([]);
    runs.at(-1)!.push({ index, value });
  });
  return runs;
}

/** How the legend shows a dashed series: where no two days in a row have a value, there are only dots. */
export const dashesOrDots = (data: (number | null)[]) =>
  runsOf(data).some((run) => run.length > 1) ? { dashed: true } : { round: true };

/** A curve that is level at every point, so that it never rises above what was measured. */
export function buildSmoothPath(points: Point[]): string {
  return points
    .map(({ x, y }, place) => {
      const previous = points[place - 1];
      if (!previous) return `M ${x} ${y}`;
      const middle = (previous.x + x) / 2;
      return `C ${middle} ${previous.y}, ${middle} ${y}, ${x} ${y}`;
    })
    .join(' ');
}

/** Worked out again only when an input changes. */
export function useLineChart(input: LineChartInput) {
  const { series, xCount, height, yDomain, valueBands, indexBands, markers, baseline } = input;
  return useMemo(
    () => lineChartLayout({ series, xCount, height, yDomain, valueBands, indexBands, markers, baseline }),
    [series, xCount, height, yDomain, valueBands, indexBands, markers, baseline],
  );
}
