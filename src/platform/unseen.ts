import type { ViewStyle } from 'react-native';

/** Keeps the place of what it hides, and with it how far she has scrolled. */
export const UNSEEN: ViewStyle = { opacity: 0, pointerEvents: 'none' };
