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

// The answer takes a moment. It is kept, or everything would move a little before it learns to keep still.
let lastAnswer = false;

/** Follows the system's reduce-motion setting. Every animated element reads it by itself. */
export function useReducedMotion(): boolean {
  const [isReduced, setIsReduced] = useState(lastAnswer);

  useEffect(() => {
    const hear = (answer: boolean) => {
      lastAnswer = answer;
      setIsReduced(answer);
    };
    void AccessibilityInfo.isReduceMotionEnabled().then(hear, () => {});
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', hear);
    return () => subscription.remove();
  }, []);

  return isReduced;
}
