import { Fragment, type ComponentType } from 'react';
import { ScrollView } from 'react-native';
import { useSharedValue, type SharedValue } from 'react-native-reanimated';

import type { FormScrollViewProps } from './formScrollViewProps';

// The browser makes room for the keyboard by itself.

export const FormScrollView = ScrollView as ComponentType<FormScrollViewProps>;
export const KeyboardProvider = Fragment;
export const useKeyboardLift = (): SharedValue<number> => useSharedValue(0);
