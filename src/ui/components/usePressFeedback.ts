import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ANIMATION, useReducedMotion } from '../theme/motion';

interface PressedLook {
  scale: number;
  opacity?: number;
  duration: number;
}

/** Shrinks (and fades) an element while it is pressed, without rendering it again. */
export function usePressFeedback({ scale, opacity, duration }: PressedLook) {
  const isReduced = useReducedMotion();
  const pressed = useSharedValue(0);

  const moveTo = (share: number, ms: number) => {
    if (!isReduced) pressed.set(withTiming(share, { duration: ms }));
  };

  const style = useAnimatedStyle(() => {
    const transform = [{ scale: 1 - pressed.get() * (1 - scale) }];
    // An animated opacity wins over a fixed one, such as that of a disabled button.
    return opacity === undefined ? { transform } : { transform, opacity: 1 - pressed.get() * (1 - opacity) };
  });

  return {
    style,
    isReduced,
    press: () => moveTo(1, duration),
    release: () => moveTo(0, ANIMATION.release.duration),
  };
}
