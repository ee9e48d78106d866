import { useMemo } from 'react';

import { useI18nContext } from '@/i18n';
import { BarChart, useTheme, withOpacity } from '@/ui';

interface LatestValuesProps {
  /** From the start edge on. */
  bars: { date: string; value: number }[];
  /** A dashed line. Bars that reach it exactly stand out. */
  average: number;
  /** Values that lie closer together are no trend, and should not look like one. */
  leastRange: number;
  /** What the values are, for those who can't see them. */
  title: string;
}

/** How her latest values compare, small enough for a card of the Today tab. */
export function LatestValues({ bars, average, leastRange, title }: LatestValuesProps) {
  const { labelled } = useI18nContext();
  const { theme, colorScheme } = useTheme();
  const { primary } = theme.colors;
  const opacity = OPACITIES[colorScheme];

  const chart = useMemo(() => {
    const values = bars.map(({ value }) => value);
    const isCrowded = values.length > MAX_NUMBERS; // then only every second one has room for its number
    const lowest = Math.min(...values);
    const range = Math.max(Math.max(...values) - lowest, leastRange);
    return {
      accessibilityLabel: labelled(title, values.join(', ')),
      bars: bars.map(({ value }, place) => ({
        value,
        label: !isCrowded || (bars.length - place) % 2 === 1 ? String(value) : '',
        highlight: value === average,
      })),
      // room below the lowest value, so that it still has a bar, and above the highest
      yDomain: [lowest - 2, lowest + range + 2] as const,
    };
  }, [bars, average, leastRange, title, labelled]);

  return (
    <BarChart
      {...chart}
      compact
      height={108}
      baseline={{ value: average, color: withOpacity(primary, opacity.line) }}
      color={withOpacity(primary, opacity.soft)}
      highlightColor={withOpacity(primary, opacity.strong)}
    />
  );
}

const MAX_NUMBERS = 8;

const OPACITIES = {
  light: { strong: 1, soft: 0.67, line: 0.73 },
  dark: { strong: 0.8, soft: 0.53, line: 0.6 },
};
