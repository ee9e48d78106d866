import { AxiosError, create, type AxiosInstance, type InternalAxiosRequestConfig } from 'axios';

import { SERVICE_ORIGIN, STORAGE_ORIGIN } from '@/platform/buildSettings';
import { attachDebugInterceptors } from './debugCapture';
import { failureMessage } from './failureMessage';
import { withTimeoutFallback } from './withTimeoutFallback';

const TIME_LIMIT_MS = 10_000;

export enum RefreshOutcome {
  SUCCESS = 'success',
  /** The session is over: the service refused its token, or there is none. */
  REJECTED = 'rejected',
  /** The service can't be reached now. The session may still be valid. */
  TRANSIENT = 'transient',
}

export interface RefreshResult {
  outcome: RefreshOutcome;
  /** Present after a success only. */
  accessToken?: string;
}

export interface AuthSettings {
  getToken: () => string | null;
  refreshSession: () => Promise<RefreshResult>;
  onAuthFailure?: () => void;
}

declare module 'axios' {
  interface InternalAxiosRequestConfig {
    /** Which session the request was made in. */
    session?: number;
    /** The request has been sent again with a new token; it gets no third try. */
    isRepeated?: boolean;
  }
}

let auth: AuthSettings | null = null;
let isFailureReported = false;
let getLocale: (() => string) | null = null;
let refreshInFlight: Promise<RefreshResult> | null = null;
let session = 0;

export const getBaseUrl = (): string => `${SERVICE_ORIGIN}/api/v1`;
export const getStorageBaseUrl = (): string => `${STORAGE_ORIGIN}/ambrel-avatars`;
export const getAuthToken = (): string | null => auth?.getToken() || null;

/** The session brings the ways to read its token, to renew it and to end when the service refuses the renewal. */
export function configureAuth(settings: AuthSettings): void {
  auth = settings;
  resetAuthFailure();
}

/** A refused session is reported once; from now on the next refusal is reported again. */
export function resetAuthFailure(): void {
  isFailureReported = false;
}

export function configureLocale(getter: () => string): void {
  getLocale = getter;
}

/** Drops the answers to all requests of the session that ends now, and never sends them again in the next one. */
export function abandonRequests(): void {
  session += 1;
  refreshInFlight = null;
}

export function createApiClient(baseURL: string): AxiosInstance {
  const client = create({
    baseURL,
    timeout: TIME_LIMIT_MS,
    headers: { 'Content-Type': 'application/json' },
  });

  // Request stages run last in, first out: the capture marks a request before it gets its headers. They run at once,
  // so that a request belongs to the session in which it was made.
  client.interceptors.request.use(addHeaders, null, { synchronous: true });
  attachDebugInterceptors(client);
  client.interceptors.response.use(
    (response) => {
      rejectAbandoned(response.config);
      return response;
    },
    (failure: unknown) => repeatAfterRefresh(client, failure),
  );
  client.interceptors.response.use(null, (failure: unknown) => {
    if (failure instanceof AxiosError) failure.message = failureMessage(failure, getLocale?.() ?? '');
    throw failure;
  });
  return client;
}

export const apiClient = createApiClient(getBaseUrl());

function addHeaders(config: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
  config.session ??= session;

  const token = getAuthToken();
  if (token) config.headers.set('Authorization', `Bearer ${token}`);

  const timeZone = deviceTimeZone();
  if (timeZone) config.headers.set('X-Timezone', timeZone);

  const locale = getLocale?.();
  if (locale) config.headers.set('Accept-Language', locale);
  return config;
}

function deviceTimeZone(): string | undefined {
  try {
    return Intl.DateTimeFormat().resolvedOptions().timeZone;
  } catch {
    return undefined; // some phones report a zone that their own formatter doesn't know
  }
}

function rejectAbandoned(config: InternalAxiosRequestConfig): void {
  if (config.session !== session) {
    throw new AxiosError('The session has ended.', AxiosError.ERR_CANCELED, config);
  }
}

async function repeatAfterRefresh(client: AxiosInstance, failure: unknown): Promise<unknown> {
  const { config, response } = failure as AxiosError;
  if (!config) throw failure;
  rejectAbandoned(config);
  if (response?.status !== 401 || config.isRepeated || !auth || config.url?.includes('/auth/refresh')) {
    throw failure;
  }

  config.isRepeated = true;
  const { outcome } = hasNewerToken(config) ? { outcome: RefreshOutcome.SUCCESS } : await ensureAuthSession();
  rejectAbandoned(config);

  if (outcome === RefreshOutcome.SUCCESS) return client.request(config);
  if (outcome === RefreshOutcome.REJECTED && !isFailureReported) {
    isFailureReported = true;
    auth.onAuthFailure?.();
  }
  throw failure;
}

/**
 * The refusal comes late: the token it speaks of has been renewed meanwhile. A second renewal would take the new token
 * from the requests that are under way with it.
 */
function hasNewerToken(config: InternalAxiosRequestConfig): boolean {
  const token = getAuthToken();
  return token !== null && config.headers.get('Authorization') !== `Bearer ${token}`;
}

/**
 * Renews the session, or joins the renewal that is under way: there is never more than one. It goes on when nobody waits
 * for it any longer, since its answer brings the only new tokens.
 */
export function ensureAuthSession(): Promise<RefreshResult> {
  if (!auth) return Promise.resolve({ outcome: RefreshOutcome.REJECTED });

  if (!refreshInFlight) {
    const renewal = refresh(auth).finally(() => {
      if (refreshInFlight === renewal) refreshInFlight = null;
    });
    refreshInFlight = renewal;
  }
  return withTimeoutFallback({
    promise: refreshInFlight,
    ms: TIME_LIMIT_MS,
    fallback: { outcome: RefreshOutcome.TRANSIENT },
  });
}

async function refresh({ refreshSession }: AuthSettings): Promise<RefreshResult> {
  try {
    return await refreshSession();
  } catch {
    return { outcome: RefreshOutcome.TRANSIENT };
  }
}

export async function ensureAuthToken(): Promise<string | null> {
  const token = getAuthToken();
  if (token) return token;
  return (await ensureAuthSession()).accessToken ?? null;
}
