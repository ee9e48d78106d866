import { useState } from 'react';
import { Animated } from 'react-native';

import { ANIMATION, useReducedMotion } from '../theme/motion';

interface PressedLook {
  scale: number;
  opacity?: number;
  duration: number;
}

/**
 * Shrinks (and fades) an element while it is pressed, without rendering it again. With the toolkit's own animations: the
 * first screen has buttons, and would wait for a larger library.
 */
export function usePressFeedback({ scale, opacity = 1, duration }: PressedLook) {
  const isReduced = useReducedMotion();
  const [pressed] = useState(() => new Animated.Value(0));
  const [style] = useState(() => ({
    transform: [{ scale: pressed.interpolate({ inputRange: [0, 1], outputRange: [1, scale] }) }],
    // An animated opacity wins over a fixed one, such as that of a disabled button.
    ...(opacity < 1 && { opacity: pressed.interpolate({ inputRange: [0, 1], outputRange: [1, opacity] }) }),
  }));

  const moveTo = (toValue: number, ms: number) => {
    if (!isReduced) Animated.timing(pressed, { toValue, duration: ms, useNativeDriver: true }).start();
  };
  return {
    style,
    isReduced,
    press: () => moveTo(1, duration),
    release: () => moveTo(0, ANIMATION.release.duration),
  };
}
