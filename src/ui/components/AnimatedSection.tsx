import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, View, type StyleProp, type ViewStyle } from 'react-native';

import { ANIMATION, useReducedMotion } from '../theme/motion';

interface AnimatedSectionProps {
  children?: ReactNode;
  /** Milliseconds to wait. Growing delays let the sections of a screen enter one after the other. */
  delay?: number;
  /** It has its place already, but enters only when this ends. */
  isHeld?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Fades in and rises to its place when it is first rendered. */
export function AnimatedSection({ children, delay = 0, isHeld = false, style }: AnimatedSectionProps) {
  const isReduced = useReducedMotion();
  const entrance = useEntrance(delay, isHeld);

  if (isReduced) return style ? <View style={[style, isHeld && { opacity: 0 }]}>{children}</View> : children;
  return <Animated.View style={[style, entrance]}>{children}</Animated.View>;
}

function useEntrance(delay: number, isHeld: boolean) {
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
    if (isHeld) return;
    const { duration } = ANIMATION.entrance;
    const easing = Easing.out(Easing.cubic);
    Animated.timing(progress, { toValue: 1, duration, delay, easing, useNativeDriver: true }).start();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it enters once, whatever becomes of the delay
  }, [isHeld]);

  return style;
}
