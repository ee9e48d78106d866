export {
  abandonRequests,
  apiClient,
  configureAuth,
  configureLocale,
  createApiClient,
  ensureAuthSession,
  ensureAuthToken,
  getStorageBaseUrl,
  RefreshOutcome,
  resetAuthFailure,
  type RefreshResult,
} from './client';
export { configureDebugLogger, type DebugLogEntry } from './debugCapture';
export { useDebugLogStore } from './debugLogStore';
export { addBreadcrumb, BreadcrumbCategory, PeriodMarkKind } from './breadcrumbs';
export { useForegroundRefetch } from './foregroundRefetch';
export { prefetchCriticalData, prefetchLogData } from './prefetch';
export { ApiProvider, queryClient, refuseWrites, reportAppFocus, StaleTimes } from './queryCache';
export type { LocalFile } from '@/platform/localFile';
export { withTimeoutFallback } from './withTimeoutFallback';
export * from './hooks';
