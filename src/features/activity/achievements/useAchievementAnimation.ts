import { useEffect, useRef } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

import { layoutDirection } from '@/platform/layoutDirection';
import { haptics } from '@/ui';
import { always } from '../celebrations';

const SWEEP = { duration: 800, easing: Easing.inOut(Easing.ease), reduceMotion: always };
const SWEEP_DELAY_MS = 300;
/** How far the shine runs to either side of the badge's start. */
const REACH = 200;

/** A shine runs over a badge that she has earned, once for as long as it is shown. */
export function useAchievementAnimation(unlocked: boolean) {
  const place = useSharedValue(-1);
  const isGreeted = useRef(false);

  useEffect(() => {
    if (!unlocked) return;
    place.set(withDelay(SWEEP_DELAY_MS, withTiming(1, SWEEP), always));
    if (!isGreeted.current) haptics.success();
    isGreeted.current = true;
  }, [place, unlocked]);

  const forwards = layoutDirection.isRTL() ? -REACH : REACH;
  return {
    showShine: unlocked,
    shineStyle: useAnimatedStyle(() => ({
      opacity: Math.abs(place.get()) < 0.9 ? 0.3 : 0,
      transform: [{ translateX: place.get() * forwards }],
    })),
  };
}
