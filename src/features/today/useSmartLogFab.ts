import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useState } from 'react';
import { Animated, Easing } from 'react-native';

const PULSE_MS = 1200;
const MAX_SCALE = 1.06;

export function useSmartLogFab() {
  const router = useRouter();
  return { handlePress: () => router.push('/(app)/smart-log'), pulseStyle: usePulse() };
}

/** A slow breath while the tab is in view. It is slight enough to go on with reduced motion. */
function usePulse() {
  const [scale] = useState(() => new Animated.Value(1));

  useFocusEffect(
    useCallback(() => {
      const breathe = (toValue: number) =>
        Animated.timing(scale, {
          toValue,
          duration: PULSE_MS,
          easing: Easing.inOut(Easing.ease),
          useNativeDriver: true,
          isInteraction: false, // nothing waits for its end
        });
      const pulse = Animated.loop(Animated.sequence([breathe(MAX_SCALE), breathe(1)]));
      pulse.start();
      return () => {
        pulse.stop();
        scale.setValue(1);
      };
    }, [scale]),
  );

  return { transform: [{ scale }] };
}
