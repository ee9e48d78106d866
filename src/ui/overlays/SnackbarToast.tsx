import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { readingTime } from '@/platform/readingTime';
import { Glyph, type IconName } from '../components/Icon';
import { Text } from '../components/Text';
import { readableOn } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import type { ThemeColors } from '../theme/types';

export interface Toast {
  id: number;
  key: string;
  message: string;
  type: ToastType;
  /** Milliseconds, counted from `shownAt`. */
  duration: number;
  shownAt: number;
  /** How often it was said. */
  count: number;
}

const looks = {
  success: { icon: 'checkmark-circle', color: () => '#2E7D32' },
  error: { icon: 'alert-circle', color: (colors) => colors.error },
  info: { icon: 'information-circle', color: (colors) => colors.primary },
  warning: { icon: 'warning', color: (colors) => colors.warning },
} satisfies Record<string, { icon: IconName; color: (colors: ThemeColors) => string }>;

export type ToastType = keyof typeof looks;

interface SnackbarToastProps {
  toast: Toast;
  onRemove: (id: number) => void;
}

export function SnackbarToast({ toast, onRemove }: SnackbarToastProps) {
  const { colors, borderRadius } = useTheme().theme;
  const { gesture, style } = useToastMotion({ toast, onRemove });
  const { icon, color } = looks[toast.type];
  const backgroundColor = color(colors);
  const ink = readableOn(backgroundColor, '#FFFFFF'); // several themes have light colours here

  return (
    <GestureDetector gesture={gesture}>
      <Animated.View
        accessible
        accessibilityRole="alert"
        accessibilityLiveRegion="polite"
        style={[styles.toast, { backgroundColor, borderRadius: borderRadius.md }, style]}>
        <Glyph name={icon} size={20} color={ink} />
        <Text numberOfLines={3} style={[styles.message, { color: ink }]}>
          {toast.message}
        </Text>
        {toast.count > 1 && (
          <View style={styles.count}>
            <Text variant="caption" style={[styles.number, { color: ink }]}>{`×${toast.count}`}</Text>
          </View>
        )}
      </Animated.View>
    </GestureDetector>
  );
}

/** Who needs more time may ask for two minutes: too long for a word that lies over her tab bar after each save. */
const LONGEST_CONFIRMATION_MS = 10_000;

const HIDDEN_OFFSET = 60;
const SWIPE_THRESHOLD = 40;
// A message must not come and go unnoticed, so it moves even where other things keep still.
const always = { reduceMotion: ReduceMotion.Never };
const spring = { mass: 1, damping: 20, stiffness: 300, ...always };
const fade = { duration: 200, ...always };

/** Rises, stays for its time and leaves: by itself, by a tap or by a swipe downwards. */
function useToastMotion({ toast: { id, type, shownAt, duration }, onRemove }: SnackbarToastProps) {
  // A sheet that opens or closes takes the toasts over. They stay as they were.
  const [isNew] = useState(() => Date.now() - shownAt < fade.duration);
  const offset = useSharedValue(isNew ? HIDDEN_OFFSET : 0);
  const opacity = useSharedValue(isNew ? 0 : 1);
  const isLeaving = useSharedValue(false);

  const leave = () => {
    'worklet';
    if (isLeaving.get()) return;
    isLeaving.set(true);
    offset.set(withTiming(HIDDEN_OFFSET, fade));
    opacity.set(withTiming(0, fade, () => scheduleOnRN(onRemove, id)));
  };

  useEffect(() => {
    offset.set(withSpring(0, spring));
    opacity.set(withTiming(1, fade));
  }, [offset, opacity]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stay = (ms: number) => {
      clearTimeout(timer);
      timer = setTimeout(leave, shownAt + ms - Date.now());
    };
    stay(duration);
    let isCurrent = true;
    const longest = type === 'error' || type === 'warning' ? Infinity : LONGEST_CONFIRMATION_MS;
    void readingTime(duration).then((needed) => {
      const ms = Math.min(needed, longest);
      if (isCurrent && ms > duration) stay(ms);
    });
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only its own time restarts the timer
  }, [shownAt, duration]);

  const swipe = Gesture.Pan()
    .onUpdate(({ translationY }) => {
      if (translationY > 0 && !isLeaving.get()) offset.set(translationY);
    })
    .onEnd(({ translationY }) => {
      if (translationY > SWIPE_THRESHOLD) leave();
      else if (!isLeaving.get()) offset.set(withSpring(0, spring));
    });
  const tap = Gesture.Tap().onEnd(leave);

  const style = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ translateY: offset.get() }],
  }));
  return { style, gesture: Gesture.Race(swipe, tap) };
}

const styles = StyleSheet.create({
  toast: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.3,
    shadowRadius: 8,
    elevation: 10,
  },
  message: { flex: 1, fontSize: 14, fontWeight: '600' },
  count: {
    minWidth: 28,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.22)',
  },
  number: { fontSize: 12, fontWeight: '700' },
});
