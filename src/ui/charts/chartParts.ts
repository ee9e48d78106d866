/** Charts are drawn in a space of this width, which is scaled into the card. */
export const CHART_W = 320;

export interface ValueBand {
  from: number;
  to: number;
  color: string;
  opacity?: number;
}

export interface ChartBaseline {
  value: number;
  color: string;
  label?: string;
  /** A line chart draws it dashed unless this is false, a bar chart always. */
  dashed?: boolean;
}

export type Domain = readonly [low: number, high: number];

/** From the lowest to the highest value, never without room between them. */
export function rangeOf(values: number[], fixed?: Domain): Domain {
  const low = fixed?.[0] ?? (values.length > 0 ? Math.min(...values) : 0);
  const high = fixed?.[1] ?? (values.length > 0 ? Math.max(...values) : 1);
  return low === high ? [low - 1, high + 1] : [low, high];
}

/** Where a value lies between the bottom and the top of the plot. */
export const scaleTo =
  ([low, high]: Domain, { top, bottom }: { top: number; bottom: number }) =>
  (value: number): number =>
    bottom - ((value - low) / (high - low)) * (bottom - top);

export function bandRect({ from, to }: Pick<ValueBand, 'from' | 'to'>, scaleY: (value: number) => number) {
  const y = scaleY(Math.max(from, to));
  return { y, height: Math.max(scaleY(Math.min(from, to)) - y, 0) };
}
