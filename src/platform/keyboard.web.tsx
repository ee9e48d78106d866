import { Fragment } from 'react';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

// The browser makes room for the keyboard by itself.

export { ScrollView as FormScrollView } from 'react-native';
export const KeyboardProvider = Fragment;
export const useKeyboardLift = (): SharedValue<number> => useSharedValue(0);
