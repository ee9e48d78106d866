import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Durations in milliseconds, distances in layout units. */
export const ANIMATION = {
  press: { scale: 0.97, duration: 80 },
  pressCard: { scale: 0.98, opacity: 0.85, duration: 80 },
  release: { duration: 100 },
  chipSelect: { damping: 12, stiffness: 400, overshootScale: 1.06 },
  entrance: { duration: 320, translateY: 12, staggerDelay: 60, listStaggerDelay: 45, maxListDelay: 360 },
} as const;

/** Follows the system's reduce-motion setting. Every animated element asks for itself. */
export function useReducedMotion(): boolean {
  const [isReduced, setIsReduced] = useState(false);

  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setIsReduced, () => {});
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced);
    return () => subscription.remove();
  }, []);

  return isReduced;
}
