/*
 * Draws a horizontal bar split into coloured stretches, one for each segment, and lays a round
 * marker over it at a given share of the width. The caller works out the fractions and the
 * marker's place, which are used here as they come. A screen reader meets the whole bar as one
 * stop, named by the label passed in.
 */
import type { CyclePhase } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { getPhaseColor } from '../theme/phaseColor';
import { useTheme } from '../theme/ThemeProvider';
import { Row } from './Stack';

/**
 * The height of the box and the size of the marker. Half of it is the marker's negative margin,
 * which centres the circle on its point: at 0.5 it reaches from 7 before the middle to 7 after it.
 */
const MARKER = 14;

export interface CycleBarSegment {
  /**
   * Also the React key of its stretch, so a phase may stand in the list only once.
   */
  phase: CyclePhase;
  /** Of the whole cycle. */
  fraction: number;
}

interface CyclePositionBarProps {
  segments: CycleBarSegment[];
  /** Where today lies, from 0 to 1. */
  markerFraction: number | null;
  accessibilityLabel: string;
}

/** The phases of a cycle in a row, with a mark on today. */
export function CyclePositionBar({ segments, markerFraction, accessibilityLabel }: CyclePositionBarProps) {
  // Read before the early return below, since hooks must run in the same order on every render.
  const { theme } = useTheme();
  const { colors, borderRadius } = theme;
  if (segments.length === 0) return null;

  // The phase colour gets 55 appended as its alpha, a third of full strength, so it has to be a
  // six-digit hex colour.
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={accessibilityLabel}
      style={styles.box}>
      <Row align="stretch" style={[styles.track, { borderRadius: borderRadius.sm }]}>
        {segments.map(({ phase, fraction }) => (
          <View
            key={phase}
            style={{ flex: fraction, backgroundColor: `${getPhaseColor({ phase, theme })}55` }}
          />
        ))}
      </Row>
      {markerFraction !== null && (
        <View
          style={[
            styles.marker,
            {
              start: `${markerFraction * 100}%`,
              backgroundColor: colors.text,
              borderColor: colors.background,
              borderRadius: borderRadius.full,
            },
          ]}
        />
      )}
    </View>
  );
}

/**
 * The marker is a sibling of the track and not its child, because the track clips what overflows
 * and the circle stands out by 3 above and below its height of 8.
 */
const styles = StyleSheet.create({
  box: { height: MARKER, justifyContent: 'center' },
  track: { height: 8, overflow: 'hidden' },
  marker: {
    position: 'absolute',
    width: MARKER,
    height: MARKER,
    marginStart: -MARKER / 2,
    borderWidth: 2,
    pointerEvents: 'none',
  },
});
