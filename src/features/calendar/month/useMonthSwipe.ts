/*
 * Lets the month follow a horizontal drag by a third of its length and calls one of two handlers
 * when the drag ends far or fast enough.
 */
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const MIN_DISTANCE = 60;
const MIN_SPEED = 500;

interface MonthSwipe {
  onSwipeLeft: () => void;
  onSwipeRight: () => void;
}

/** Turns the month like a page. Vertical movement stays with the screen's scrolling, taps with the days. */
export function useMonthSwipe({ onSwipeLeft, onSwipeRight }: MonthSwipe) {
  const shift = useSharedValue(0);

  const gesture = Gesture.Pan()
    .activeOffsetX([-16, 16])
    .failOffsetY([-12, 12])
    .onUpdate(({ translationX }) => {
      shift.set(translationX / 3);
    })
    .onEnd(({ translationX, velocityX }) => {
      // Either is enough: a slow drag of 70 counts, and so does a flick of 20 at a speed of 600.
      // The direction comes from the distance alone.
      const isSwipe = Math.abs(translationX) > MIN_DISTANCE || Math.abs(velocityX) > MIN_SPEED;
      // Gesture callbacks run on the UI thread, but the handlers belong to the JavaScript one.
      if (isSwipe) scheduleOnRN(translationX < 0 ? onSwipeLeft : onSwipeRight);
    })
    .onFinalize(() => {
      // Runs for a cancelled gesture too, so the month slides back however the drag ended.
      shift.set(withTiming(0, { duration: 160 }));
    });

  const style = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  return { gesture, style };
}
