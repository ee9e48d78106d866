import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ANIMATION, useReducedMotion } from '../theme/motion';

interface PressedLook {
  scale: number;
  opacity?: number;
  duration: number;
}

/** Shrinks (and fades) an element while it is pressed, without drawing it again. */
export function usePressFeedback({ scale, opacity = 1, duration }: PressedLook) {
  const isReduced = useReducedMotion();
  const currentScale = useSharedValue(1);
  const currentOpacity = useSharedValue(1);

  const moveTo = (toScale: number, toOpacity: number, ms: number) => {
    if (isReduced) return;
    currentScale.set(withTiming(toScale, { duration: ms }));
    currentOpacity.set(withTiming(toOpacity, { duration: ms }));
  };

  const style = useAnimatedStyle(() => ({
    transform: [{ scale: currentScale.get() }],
    opacity: currentOpacity.get(),
  }));

  return {
    style,
    isReduced,
    press: () => moveTo(scale, opacity, duration),
    release: () => moveTo(1, 1, ANIMATION.release.duration),
  };
}
