/*
 * Turns pinch and pan gestures into one transform for a picture. Both gestures note the transform
 * in `start` when they begin and work from there, and `pictureStyle` draws what they set. The
 * caller has to attach `gesture`, `pictureStyle` and `onLayout` together, as the limits of
 * movement come from the measured size.
 */
import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const MAX_SCALE = 3;
const SWIPE_THRESHOLD = 100;

/** Enlarges a picture with two fingers and moves it with one. A swipe over the whole picture puts it away. */
export function useZoom(onSwipeAway: () => void) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const start = useSharedValue({ scale: 1, x: 0, y: 0 });

  const remember = () => {
    'worklet';
    start.set({ scale: scale.get(), x: x.get(), y: y.get() });
  };
  /** An enlarged picture keeps covering its frame. */
  const within = (offset: number, length: number) => {
    'worklet';
    // Scaling grows the picture evenly from its centre, so half of the surplus lies on each side:
    // scale 2 on a length of 300 allows 150 either way, scale 1 allows 0.
    const limit = ((scale.get() - 1) * length) / 2;
    return Math.min(Math.max(offset, -limit), limit);
  };

  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate((event) => {
      // The scale is set before the offsets, because `within` reads it. Pinching back thus also
      // pulls in an offset that has become too large.
      scale.set(Math.min(Math.max(start.get().scale * event.scale, 1), MAX_SCALE));
      x.set(within(x.get(), size.width));
      y.set(within(y.get(), size.height));
    });

  const pan = Gesture.Pan()
    .maxPointers(1)
    .onStart(remember)
    .onUpdate(({ translationX, translationY }) => {
      if (scale.get() > 1) {
        x.set(within(start.get().x + translationX, size.width));
        y.set(within(start.get().y + translationY, size.height));
      } else y.set(translationY);
    })
    .onEnd(({ translationY }) => {
      // An enlarged picture stays where the finger left it.
      if (scale.get() > 1) return;
      // Up and down both count, and exactly 100 still slides back. The callback is a plain
      // function of the JS thread, while gesture handlers run on the UI thread, hence the
      // scheduling.
      if (Math.abs(translationY) > SWIPE_THRESHOLD) scheduleOnRN(onSwipeAway);
      else y.set(withTiming(0));
    });

  const pictureStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  return {
    gesture: Gesture.Simultaneous(pinch, pan),
    pictureStyle,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout),
  };
}
