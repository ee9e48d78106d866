import { ReduceMotion } from 'react-native-reanimated';

/**
 * What she has earned is celebrated with reduced motion too: these movements are small, and she would miss the moment.
 * Every other animation keeps to her setting.
 */
export const always = ReduceMotion.Never;
