/*
 * Draws the given toasts as one column floating over the screen's lower end. The place at rest
 * comes from the safe area and the footer. The keyboard's lift is added as a transform in an
 * animated style, so the column can follow it without a render.
 */
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboardLift } from '@/platform/keyboard';
import { useTheme } from '../theme/ThemeProvider';
import { SnackbarToast, type Toast } from './SnackbarToast';

export interface ToastStackProps {
  toasts: Toast[];
  onRemove: (id: number) => void;
  footerHeight: number;
}

/** The newest toast lies lowest; the others stand on it, 64 apart as long as they have a line each. */
export function ToastStack({ toasts, onRemove, footerHeight }: ToastStackProps) {
  const { spacing } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  const lift = useKeyboardLift();
  const aboveKeyboard = useAnimatedStyle(() => ({ transform: [{ translateY: -lift.get() }] }));
  // The larger of inset and footer counts, not their sum: an inset of 34 with a footer of 80 gives
  // 88.
  return (
    <Animated.View
      style={[
        styles.stack,
        { bottom: Math.max(bottom, footerHeight) + 8, paddingHorizontal: spacing.md },
        aboveKeyboard,
      ]}>
      {toasts.map((toast) => (
        <SnackbarToast key={toast.id} toast={toast} onRemove={onRemove} />
      ))}
    </Animated.View>
  );
}

/**
 * `column-reverse` puts the first entry of `toasts` lowest, so the caller lists the newest first.
 * `box-none` lets touches between the toasts reach the screen below.
 */
const styles = StyleSheet.create({
  stack: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 9999,
    flexDirection: 'column-reverse',
    gap: 8,
    pointerEvents: 'box-none',
  },
});
