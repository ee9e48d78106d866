/*
 * Drives the scale of the flame with one shared value, started and stopped by the focus of the
 * screen.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { always } from '../celebrations';

const HALF_BEAT_MS = 750;
const LARGEST = 1.15;
const ENDLESS = -1;

/** The flame beats while a streak runs and the screen is in view. */
export function useStreakAnimation(streak: number) {
  const scale = useSharedValue(1);

  useFocusEffect(
    useCallback(() => {
      if (streak > 0) {
        const halfBeat = {
          duration: HALF_BEAT_MS,
          easing: Easing.inOut(Easing.ease),
          reduceMotion: always,
        };
        // One beat takes 1500 ms, 750 up and 750 down. It ends at 1, where it began, so the repeat
        // needs no reversing and shows no jump.
        const beat = withSequence(always, withTiming(LARGEST, halfBeat), withTiming(1, halfBeat));
        scale.set(withRepeat(beat, ENDLESS, false, undefined, always));
      } else {
        scale.set(1);
      }
      // Runs when the screen loses focus and before the effect starts over for a new streak.
      // Without it the endless repeat would go on out of view.
      return () => cancelAnimation(scale);
    }, [streak, scale]),
  );

  return { fireStyle: useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] })) };
}
