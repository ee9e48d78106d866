import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { ANIMATION, useReducedMotion } from '../theme/motion';

interface AnimatedSectionProps {
  children?: ReactNode;
  /** Milliseconds to wait. Growing delays let the sections of a screen enter one after the other. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
}

/** Fades in and rises to its place when it is first rendered. Until then it takes no press. */
export function AnimatedSection({ children, delay = 0, style }: AnimatedSectionProps) {
  const isReduced = useReducedMotion();
  const entrance = useEntrance(delay);
  const hasBegun = useHasPassed(delay);

  return (
    <Animated.View style={[style, !isReduced && entrance, !isReduced && !hasBegun && styles.unseen]}>
      {children}
    </Animated.View>
  );
}

function useEntrance(delay: number) {
  const [progress] = useState(() => new Animated.Value(0));
  const [style] = useState(() => ({
    opacity: progress,
    transform: [
      {
        translateY: progress.interpolate({
          inputRange: [0, 1],
          outputRange: [ANIMATION.entrance.translateY, 0],
        }),
      },
    ],
  }));

  useEffect(() => {
    const { duration } = ANIMATION.entrance;
    const easing = Easing.out(Easing.cubic);
    Animated.timing(progress, { toValue: 1, duration, delay, easing, useNativeDriver: true }).start();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it enters once, whatever becomes of the delay
  }, []);

  return style;
}

function useHasPassed(delay: number): boolean {
  const [hasPassed, setHasPassed] = useState(delay === 0);
  useEffect(() => {
    const timer = setTimeout(() => setHasPassed(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);
  return hasPassed;
}

const styles = StyleSheet.create({ unseen: { pointerEvents: 'none' } });
