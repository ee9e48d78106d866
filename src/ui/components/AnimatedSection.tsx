import { useEffect, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { ANIMATION, useReducedMotion } from '../theme/motion';

export interface AnimatedSectionProps {
  children?: ReactNode;
  /** Milliseconds to wait. Growing delays let the sections of a screen enter one after the other. */
  delay?: number;
  style?: StyleProp<ViewStyle>;
}

/** Fades in and rises to its place when it is first rendered. */
export function AnimatedSection({ children, delay = 0, style }: AnimatedSectionProps) {
  const isReduced = useReducedMotion();
  const entrance = useEntrance(delay);

  if (isReduced) return style ? <View style={style}>{children}</View> : children;
  return <Animated.View style={[style, entrance]}>{children}</Animated.View>;
}

function useEntrance(delay: number) {
  const progress = useSharedValue(0);

  useEffect(() => {
    const timing = { duration: ANIMATION.entrance.duration, easing: Easing.out(Easing.cubic) };
    progress.set(withDelay(delay, withTiming(1, timing)));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it enters once, whatever becomes of the delay
  }, []);

  return useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ translateY: (1 - progress.get()) * ANIMATION.entrance.translateY }],
  }));
}
