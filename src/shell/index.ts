export { PlaceholderScreen } from './PlaceholderScreen';
export { useFeature, useFeatureAvailable } from './useFeature';
