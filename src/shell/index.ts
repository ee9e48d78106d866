export { DebugLogsScreen } from './DebugLogsScreen';
export { useAppGateContext } from './gate/AppGateProvider';
export { UpdateBanner } from './gate/UpdateBanner';
export { useAppLock } from './lock/useAppLock';
export { routeNotificationTap } from './notifications/taps/routeNotificationTap';
export { LoadingScreen } from './start/LoadingScreen';
export { useToday } from './useToday';
export { useFeature, useFeatureAvailable } from './useFeature';
