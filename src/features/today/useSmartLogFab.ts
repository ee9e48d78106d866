import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { useRole } from '@/session';

const PULSE_MS = 1200;
const MAX_SCALE = 1.06;

export function useSmartLogFab() {
  const router = useRouter();
  const { isMale } = useRole();
  return { handlePress: () => router.push('/(app)/smart-log'), pulseStyle: usePulse(), isMale };
}

/** A slow breath while the tab is in view. It is slight enough to go on with reduced motion. */
function usePulse() {
  const scale = useSharedValue(1);

  useFocusEffect(
    useCallback(() => {
      const timing = { duration: PULSE_MS, easing: Easing.inOut(Easing.ease) };
      const endless = -1;
      scale.set(withRepeat(withTiming(MAX_SCALE, timing), endless, true, undefined, ReduceMotion.Never));
      return () => {
        cancelAnimation(scale);
        scale.set(1);
      };
    }, [scale]),
  );

  return useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
}
