export { DebugLogsScreen } from './DebugLogsScreen';
export { PlaceholderScreen } from './PlaceholderScreen';
export { useFeature, useFeatureAvailable } from './useFeature';
