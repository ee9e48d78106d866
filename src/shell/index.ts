export { DebugLogsScreen } from './DebugLogsScreen';
export { PlaceholderScreen } from './PlaceholderScreen';
export { LoadingScreen } from './start/LoadingScreen';
export { useFeature, useFeatureAvailable } from './useFeature';
