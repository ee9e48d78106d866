import type { ReactNode, Ref } from 'react';
import {
  KeyboardAwareScrollView,
  KeyboardProvider as Provider,
  useReanimatedKeyboardAnimation,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';
import { useDerivedValue, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { FormScrollViewProps } from './formScrollViewProps';

// The app draws behind the system's bars, and then Android lets the keyboard cover it instead of making room.

export const KeyboardProvider = ({ children }: { children: ReactNode }) => (
  <Provider statusBarTranslucent navigationBarTranslucent preserveEdgeToEdge>
    {children}
  </Provider>
);

/** Keeps the field that is typed in clear of the keyboard, with the line below it. */
export const FormScrollView = ({ ref, footerHeight = 0, ...props }: FormScrollViewProps) => (
  <KeyboardAwareScrollView
    ref={ref as Ref<KeyboardAwareScrollViewRef>}
    bottomOffset={24 + footerHeight}
    {...props}
  />
);

/** How far the keyboard reaches above the safe area, followed frame by frame. */
export function useKeyboardLift(): SharedValue<number> {
  const { bottom } = useSafeAreaInsets();
  const { height } = useReanimatedKeyboardAnimation(); // negative while the keyboard is up
  return useDerivedValue(() => Math.max(-height.get() - bottom, 0), [height, bottom]);
}
