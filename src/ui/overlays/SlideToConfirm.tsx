import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useI18nContext } from '@/i18n';
import { haptics } from '@/platform/haptics';
import { layoutDirection } from '@/platform/layoutDirection';
import { Text } from '../components/Text';
import { readableOn } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import { useConfirm } from './ConfirmProvider';

const THUMB = 48;
const INSET = 4;
/** The share of the way from which on a slide counts. */
const THRESHOLD = 0.9;
/** A finger that moves less than this has tapped, however it trembles. */
const TREMOR = 8;

const always = { reduceMotion: ReduceMotion.Never };
// Done as soon as it touches the end, without a second of fading tremor.
const toEnd = { stiffness: 230, damping: 22, mass: 1, overshootClamping: true, ...always };
const toStart = { stiffness: 230, damping: 19, mass: 1, ...always };

interface SlideToConfirmProps {
  label: string;
  /** Asked of who taps it, instead of the slide. */
  question: string;
  /** May answer with a promise. When that fails or comes to false, she can slide again; telling her is up to the caller. */
  onConfirm: () => unknown;
  variant?: 'default' | 'danger';
  disabled?: boolean;
}

/**
 * Slides to the far end for a step that can't be taken back. It is spent after one slide, unless the step fails. To who
 * can't drag it is a button, which asks once more.
 */
export function SlideToConfirm({
  label,
  question,
  onConfirm,
  variant = 'default',
  disabled = false,
}: SlideToConfirmProps) {
  const { colors, borderRadius } = useTheme().theme;
  const { t } = useI18nContext();
  const ask = useConfirm();
  const { gesture, isAtStart, onLayout, confirm, thumbStyle, labelStyle } = useSlide({ onConfirm, disabled });
  const color = variant === 'danger' ? colors.error : colors.primary;

  const handlePress = () => {
    if (!isAtStart()) return; // in the browser a slide ends with a click
    ask({
      title: question,
      isHeldBack: true,
      actions: [
        {
          label: t('common.confirm'),
          variant: variant === 'danger' ? 'danger' : 'primary',
          onPress: confirm,
        },
        { label: t('common.cancel') },
      ],
    });
  };

  return (
    <GestureDetector gesture={gesture}>
      <View
        onLayout={onLayout}
        style={[
          styles.track,
          { backgroundColor: `${color}20`, borderRadius: borderRadius.lg },
          disabled && styles.disabled,
        ]}>
        <Animated.View aria-hidden importantForAccessibility="no-hide-descendants" style={labelStyle}>
          <Text
            color="textSecondary"
            numberOfLines={3}
            adjustsFontSizeToFit
            align="center"
            style={styles.label}>
            {label}
          </Text>
        </Animated.View>
        <Animated.View
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          style={[
            styles.thumb,
            { backgroundColor: color, borderRadius: borderRadius.full, shadowColor: color },
            thumbStyle,
          ]}>
          <Text style={[styles.arrow, { color: readableOn(color) }]}>
            {layoutDirection.isRTL() ? '←' : '→'}
          </Text>
        </Animated.View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={label}
          aria-disabled={disabled}
          disabled={disabled}
          onPress={handlePress}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </GestureDetector>
  );
}

function useSlide({ onConfirm, disabled }: Required<Pick<SlideToConfirmProps, 'onConfirm' | 'disabled'>>) {
  const [width, setWidth] = useState(0);
  const travel = Math.max(width - THUMB - 2 * INSET, 0);
  const start = useSharedValue(0);
  const offset = useSharedValue(0);
  const isConfirmed = useSharedValue(false);
  const forwards = layoutDirection.isRTL() ? -1 : 1;

  const [slidesDone, setSlidesDone] = useState(0);
  const countSlide = () => setSlidesDone((count) => count + 1);
  const startAgain = () => {
    isConfirmed.set(false);
    offset.set(withSpring(0, toStart));
  };
  const finish = useEffectEvent(() => {
    haptics.success();
    Promise.resolve(onConfirm()).then((isDone) => isDone === false && startAgain(), startAgain);
  });
  useEffect(() => {
    if (slidesDone > 0) finish();
  }, [slidesDone]);

  const confirm = () => {
    'worklet';
    if (isConfirmed.get()) return;
    isConfirmed.set(true);
    offset.set(withSpring(travel, toEnd, () => scheduleOnRN(countSlide)));
  };

  // From where the finger came down: the gesture's own translation leaves out the way until it was told from a tap.
  const distanceTo = (x: number) => {
    'worklet';
    return Math.min(Math.max((x - start.get()) * forwards, 0), travel);
  };
  const gesture = Gesture.Pan()
    .withTestId('slide')
    .activeOffsetX([-TREMOR, TREMOR])
    .hitSlop({ ...(layoutDirection.isRTL() ? { right: 0 } : { left: 0 }), width: THUMB + 2 * INSET }) // the thumb
    .enabled(travel > 0 && !disabled)
    .onBegin(({ x }) => start.set(x))
    .onUpdate(({ x }) => {
      if (!isConfirmed.get()) offset.set(distanceTo(x));
    })
    .onFinalize(({ x }, isFinished) => {
      if (isConfirmed.get()) return;
      if (isFinished && distanceTo(x) > travel * THRESHOLD) confirm();
      else offset.set(withSpring(0, toStart));
    });

  const thumbStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() * forwards }] }));
  const labelStyle = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, travel || 1], [1, 0], 'clamp'),
  }));

  return {
    gesture,
    isAtStart: () => !isConfirmed.get() && offset.get() < TREMOR,
    confirm,
    thumbStyle,
    labelStyle,
    onLayout: (event: { nativeEvent: { layout: { width: number } } }) =>
      setWidth(event.nativeEvent.layout.width),
  };
}

const styles = StyleSheet.create({
  track: { minHeight: THUMB + 2 * INSET, padding: INSET, justifyContent: 'center', overflow: 'hidden' },
  disabled: { opacity: 0.4 },
  label: { paddingHorizontal: THUMB + INSET, fontSize: 15, fontWeight: '600' },
  thumb: {
    position: 'absolute',
    start: INSET,
    width: THUMB,
    height: THUMB,
    alignItems: 'center',
    justifyContent: 'center',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.3,
    shadowRadius: 4,
    elevation: 4, // before the button, also to a finger that explores the screen, which it lets through
    pointerEvents: 'none',
  },
  arrow: { fontSize: 20, fontWeight: '700' },
});
