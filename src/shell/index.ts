export { DebugLogsScreen } from './DebugLogsScreen';
export { useAppLock } from './lock/useAppLock';
export { PlaceholderScreen } from './PlaceholderScreen';
export { LoadingScreen } from './start/LoadingScreen';
export { useToday } from './useToday';
export { useFeature, useFeatureAvailable } from './useFeature';
