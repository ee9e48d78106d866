import type { ViewStyle } from 'react-native';

/** In the browser this also keeps the Tab key out. */
export const UNSEEN = { opacity: 0, visibility: 'hidden' } as ViewStyle;
