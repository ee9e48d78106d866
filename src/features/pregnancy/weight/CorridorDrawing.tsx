/*
 * Draws the weight gain chart as SVG in a space of 320 by 200. Two scales, x for weeks and y for
 * kilograms, turn values into positions; the band, its bounds and her own line go through them and
 * so stay aligned. The range of the class sets how far the kilogram scale reaches. Later elements
 * lie over earlier ones, which puts the band over the grid and her line over both.
 */
import { StyleSheet, View } from 'react-native';
import { Circle, Line, Rect } from 'react-native-svg';

import { kilograms, useI18nContext } from '@/i18n';
import { ChartFrame, ChartText, legibleColor, useTheme } from '@/ui';
import { WEIGHT_GAIN_RANGES, type BmiCategory } from './bmiClasses';

const WIDTH = 320;
const HEIGHT = 200;
/**
 * The space outside these edges holds the labels, kilograms on the left and weeks underneath.
 */
const PLOT = { left: 40, right: 300, top: 20, bottom: 170 };
const WEEKS = 40;

interface CorridorDrawingProps {
  category: BmiCategory;
  /** In kilograms. Null before the first weight. */
  gain: number | null;
  /** 0 when it isn't known. */
  week: number;
  accessibilityLabel: string;
}

/** The recommended gain as a widening band over the weeks, with hers as a line that ends at today. */
export function CorridorDrawing({ category, gain, week, accessibilityLabel }: CorridorDrawingProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const { min, max } = WEIGHT_GAIN_RANGES[category];
  // Leaves four kilograms of air above the upper bound: the normal range goes to 16, so its scale
  // ends at 20. It also decides which labels fit: for a bound of 9 it is 13, and 15 and 20 are
  // left out.
  const top = max + 4;
  // Week 20 lies halfway, at 40 + 260 × 20 / 40 = 170.
  const x = (atWeek: number) => PLOT.left + ((PLOT.right - PLOT.left) * atWeek) / WEEKS;
  // SVG counts downwards, so more kilograms give a smaller y: with a top of 20, 16 kg lie at 170 −
  // 150 × 16 / 20 = 50.
  const y = (kilograms: number) => PLOT.bottom - ((PLOT.bottom - PLOT.top) * kilograms) / top;
  const accent = legibleColor(colors.primary, colors);
  const axis = { stroke: colors.border, strokeWidth: 1 };

  return (
    <View style={styles.frame}>
      <ChartFrame width={WIDTH} height={HEIGHT} accessibilityLabel={accessibilityLabel}>
        {LABELLED_WEEKS.map((atWeek) => (
          <Line
            key={atWeek}
            x1={x(atWeek)}
            x2={x(atWeek)}
            y1={PLOT.top}
            y2={PLOT.bottom}
            stroke={colors.border}
            strokeWidth={0.5}
            strokeDasharray="4 4"
          />
        ))}
        {Array.from({ length: WEEKS }, (_, i) => {
          // A strip takes the upper bound at its end and the lower bound at its start, so that the
          // steps leave no gap inside the two slanting lines. The first strip of the normal range
          // goes from 0 to 0.4 kg.
          const high = y((max * (i + 1)) / WEEKS);
          return (
            <Rect
              key={i}
              x={x(i)}
              y={high}
              width={x(i + 1) - x(i)}
              height={Math.max(y((min * i) / WEEKS) - high, 0)}
              fill={`${colors.primary}20`}
            />
          );
        })}
        {[min, max].map((bound) => (
          <Line
            key={bound}
            x1={x(0)}
            y1={y(0)}
            x2={x(WEEKS)}
            y2={y(bound)}
            stroke={`${colors.primary}60`}
            strokeWidth={1}
            strokeDasharray="4 4"
          />
        ))}
        {LABELLED_WEEKS.map((atWeek) => (
          <ChartText key={atWeek} x={x(atWeek)} y={196} fontSize={10} textAnchor="middle">
            {atWeek}
          </ChartText>
        ))}
        {LABELLED_KILOGRAMS.filter((kilograms) => kilograms <= top).map((kilograms) => (
          <ChartText key={kilograms} x={32} y={y(kilograms) + 4} fontSize={10} textAnchor="end">
            {kilograms}
          </ChartText>
        ))}
        <Line x1={PLOT.left} x2={PLOT.left} y1={PLOT.top} y2={PLOT.bottom} {...axis} />
        <Line x1={PLOT.left} x2={PLOT.right} y1={PLOT.bottom} y2={PLOT.bottom} {...axis} />
        {week > 0 && gain != null && (
          <>
            <Line x1={x(0)} y1={y(0)} x2={x(week)} y2={y(gain)} stroke={colors.primary} strokeWidth={2} />
            <Circle
              cx={x(week)}
              cy={y(gain)}
              r={5}
              fill={colors.primary}
              stroke={colors.background}
              strokeWidth={2}
            />
          </>
        )}
        <ChartText x={302} y={y(max) - 4} textAnchor="end" fill={accent}>
          {kilograms(max, t)}
        </ChartText>
        <ChartText x={302} y={y(min * LABEL_START) + 12} textAnchor="end" fill={accent}>
          {kilograms(min, t)}
        </ChartText>
      </ChartFrame>
    </View>
  );
}

/** Where the lower label begins, as a share of the weeks: the line that it stands below is lower there than at its end. */
const LABEL_START = 0.86;

/**
 * May stand below the component because it is read while rendering, when the module has already
 * run to its end.
 */
const LABELLED_WEEKS = [5, 10, 15, 20, 25, 30, 35, 40];
const LABELLED_KILOGRAMS = [0, 5, 10, 15, 20];

const styles = StyleSheet.create({ frame: { width: '100%', maxWidth: WIDTH } });
