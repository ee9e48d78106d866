import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { layoutDirection } from '@/platform/layoutDirection';
import { haptics, Row, Text, useTheme } from '@/ui';

const STEPS = 10;

export interface SeveritySliderProps {
  label: string;
  /** From 1 to 10. */
  value: number;
  onChange: (value: number) => void;
}

/** How strong something is. The dot under the finger is the value, from the first touch on. */
export function SeveritySlider({ label, value, onChange }: SeveritySliderProps) {
  const { colors, borderRadius } = useTheme().theme;
  const touch = useTrackTouch({ value, onChange });
  const stepBy = (change: number) => onChange(Math.min(Math.max(value + change, 1), STEPS));

  return (
    <Row
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      aria-valuemin={1}
      aria-valuemax={STEPS}
      aria-valuenow={value}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => stepBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
      gap="sm"
      style={styles.row}>
      <Text variant="caption" style={styles.label}>
        {label}
      </Text>
      <View testID="severity-track" {...touch} style={styles.track}>
        {Array.from({ length: STEPS }, (_, index) => (
          <View key={index} style={styles.cell}>
            <View
              style={[
                styles.dot,
                {
                  borderRadius: borderRadius.full,
                  backgroundColor: index < value ? colors.primary : colors.border,
                },
              ]}
            />
          </View>
        ))}
      </View>
      <View style={styles.value}>
        <Text variant="caption" color="text">
          {value}
        </Text>
      </View>
    </Row>
  );
}

/** Reports each new value under the finger once. The finger may leave the track on its way. */
function useTrackTouch({ value, onChange }: Pick<SeveritySliderProps, 'value' | 'onChange'>) {
  const width = useRef(0);
  const trackStart = useRef(0);
  const reported = useRef(value);
  useLayoutEffect(() => {
    reported.current = value;
  }, [value]);

  const report = ({ nativeEvent }: GestureResponderEvent) => {
    if (width.current === 0) return;
    const fromLeft = (nativeEvent.pageX - trackStart.current) / width.current;
    const share = layoutDirection.isRTL() ? 1 - fromLeft : fromLeft;
    const touched = Math.min(Math.max(Math.ceil(share * STEPS), 1), STEPS);
    if (touched === reported.current) return;

    reported.current = touched;
    haptics.selection();
    onChange(touched);
  };

  return {
    onLayout: (event: { nativeEvent: { layout: { width: number } } }) => {
      width.current = event.nativeEvent.layout.width;
    },
    onStartShouldSetResponder: () => true,
    // Both keep the scrolling around it from taking a slanted drag away. Android's own doesn't ask: `true` holds it back.
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event: GestureResponderEvent) => {
      trackStart.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
      report(event);
      return true;
    },
    onResponderMove: report,
  };
}

const styles = StyleSheet.create({
  row: { minHeight: 48 },
  label: { flex: 1 },
  track: { flex: 3, maxWidth: 320, height: 48, flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1, alignItems: 'center', pointerEvents: 'none' },
  dot: { width: 16, height: 16 },
  value: { width: 24, alignItems: 'flex-end' },
});
