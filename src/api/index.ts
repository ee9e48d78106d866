export { apiClient, createApiClient, getStorageBaseUrl } from './client';
export {
  abandonRequests,
  beginSignOut,
  configureAuth,
  configureLocale,
  currentSession,
  ensureAuthSession,
  ensureAuthToken,
  isSigningOut,
  RefreshOutcome,
  requestLocale,
  resetAuthFailure,
  watchSession,
  type RefreshResult,
} from './requestContext';
export { configureDebugLogger, type DebugLogEntry } from './debugCapture';
export { useDebugLogStore } from './debugLogStore';
export { change, refreshAfter, useShownChanges } from './changes';
export { addBreadcrumb, BreadcrumbCategory, PeriodMarkKind } from './breadcrumbs';
export { couldNotLoad } from './couldNotLoad';
export { getHttpStatus } from './httpStatus';
export { inTurn } from './inTurn';
export { useForegroundRefetch } from './foregroundRefetch';
export { prefetchCriticalData, prefetchLogData } from './prefetch';
export {
  ApiProvider,
  mayWriteOrThrow,
  PauseReading,
  queryClient,
  refuseWrites,
  reportAppFocus,
  StaleTimes,
  untilChangesEnd,
} from './queryCache';
export {
  BABY_KEY,
  BUMP_PHOTOS_KEY,
  CALENDAR_KEY,
  DAILY_LOGS_KEY,
  MOOD_CHECK_KEY,
  PERIOD_RETURN_CHECK_KEY,
} from './queryKeys';
export { useFreshRecords, useRefreshAll, useRetryAll } from './useRefreshAll';
export type { LocalFile } from '@/platform/localFile';
export { withTimeoutFallback } from './withTimeoutFallback';
export * from './hooks';
