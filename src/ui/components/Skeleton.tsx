import { useEffect, useState } from 'react';
import { Animated, StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { useStandIn } from '../screen/Place';
import { useTheme } from '../theme/ThemeProvider';

const PULSE_MS = 800;

interface SkeletonProps {
  width?: DimensionValue;
  height?: number;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/** A pulsing block in the place and of the size of what is still loading. The `Place` around it knows by it that it waits. */
export function Skeleton({ width = '100%', height = 16, borderRadius, style }: SkeletonProps) {
  const { theme } = useTheme();
  useStandIn();
  const [opacity] = useState(() => new Animated.Value(0.3));

  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: PULSE_MS, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fadeTo(0.7), fadeTo(0.3)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);

  return (
    <Animated.View
      style={[
        styles.block,
        { width, height, opacity, backgroundColor: theme.colors.border },
        { borderRadius: borderRadius ?? theme.borderRadius.sm },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({ block: { overflow: 'hidden' } });
