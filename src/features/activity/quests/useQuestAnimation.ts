/*
 * Turns a quest's progress and completion into two animated styles, one for the width of its bar
 * and one for the scale of its row. Each style reads a shared value that an effect sets, so the
 * movement itself needs no new render of the row.
 */
import { useEffect, useRef } from 'react';
import {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { always } from '../celebrations';

const FILL = { duration: 600, easing: Easing.out(Easing.ease), reduceMotion: always };
const SWELL = { mass: 1, damping: 8, stiffness: 200, reduceMotion: always };
const SETTLE = { mass: 1, damping: 10, stiffness: 150, reduceMotion: always };

interface QuestState {
  /** From 0 to 1. */
  progress: number;
  completed: boolean;
}

/** The bar moves to where she is now, and the row pulses in the moment in which she completes its quest. */
export function useQuestAnimation({ progress, completed }: QuestState) {
  const fill = useSharedValue(0);
  useEffect(() => fill.set(withTiming(progress, FILL)), [fill, progress]);

  const scale = useSharedValue(1);
  // Starts with the first value, so a row that mounts already completed stays still. Only a change
  // from false to true pulses.
  const wasCompleted = useRef(completed);
  useEffect(() => {
    if (completed && !wasCompleted.current)
      scale.set(withSequence(always, withSpring(1.05, SWELL), withSpring(1, SETTLE)));
    wasCompleted.current = completed;
  }, [scale, completed]);

  // The width is rounded to whole percents: a fill of 0.456 gives 46%.
  return {
    fillStyle: useAnimatedStyle(() => ({ width: `${Math.round(fill.get() * 100)}%` })),
    rowStyle: useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] })),
  };
}
