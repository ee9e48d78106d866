import {
  AxiosError,
  create,
  type AxiosInstance,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';

import { SERVICE_ORIGIN, STORAGE_ORIGIN } from '@/platform/buildSettings';
import { attachDebugInterceptors } from './debugCapture';
import { failureMessage } from './failureMessage';
import {
  currentSession,
  ensureAuthSession,
  getAuthToken,
  RefreshOutcome,
  reportAuthFailure,
  requestLocale,
  TIME_LIMIT_MS,
} from './requestContext';

declare module 'axios' {
  interface InternalAxiosRequestConfig {
    /** Which session the request was made in. */
    session?: number;
    /** The request has been sent again with a new token; it gets no third try. */
    isRepeated?: boolean;
  }
}

export const getBaseUrl = (): string => `${SERVICE_ORIGIN}/api/v1`;
export const getStorageBaseUrl = (): string => `${STORAGE_ORIGIN}/ambrel-avatars`;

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
      if (isFromService(response)) return response;
      throw new AxiosError('Not the service', AxiosError.ERR_BAD_RESPONSE, response.config, null, response);
    },
    (failure: unknown) => repeatAfterRefresh(client, failure),
  );
  client.interceptors.response.use(null, (failure: unknown) => {
    if (failure instanceof AxiosError) {
      const { response } = failure;
      if (response && !isFromService(response)) response.status = Math.max(response.status, BAD_GATEWAY);
      failure.message = failureMessage(failure, requestLocale());
    }
    throw failure;
  });
  return client;
}

export const apiClient = createApiClient(getBaseUrl());

function addHeaders(config: InternalAxiosRequestConfig): InternalAxiosRequestConfig {
  config.session ??= currentSession();

  const token = getAuthToken();
  if (token) config.headers.set('Authorization', `Bearer ${token}`);

  const timeZone = deviceTimeZone();
  if (timeZone) config.headers.set('X-Timezone', timeZone);

  const locale = requestLocale();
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
  if (config.session !== currentSession()) {
    throw new AxiosError('The session has ended.', AxiosError.ERR_CANCELED, config);
  }
}

/** The least status of an answer that isn't the service's: with a proxy's 403 her session or a save would count as refused. */
const BAD_GATEWAY = 502;

/**
 * The service answers with JSON, with the file that was asked for, or with nothing. Anything else is neither its yes nor its
 * refusal, such as the web page of a proxy, whatever status that has.
 */
function isFromService({ data, headers, config }: AxiosResponse): boolean {
  if (config.responseType) return !String(headers['content-type']).startsWith('text/');
  return typeof data !== 'string' || data === '';
}

async function repeatAfterRefresh(client: AxiosInstance, failure: unknown): Promise<unknown> {
  const { config, response } = failure as AxiosError;
  if (!config) throw failure;
  rejectAbandoned(config);
  if (response?.status !== 401 || config.isRepeated || config.url?.includes('/auth/refresh')) {
    throw failure;
  }

  config.isRepeated = true;
  const { outcome } = hasNewerToken(config) ? { outcome: RefreshOutcome.SUCCESS } : await ensureAuthSession();
  rejectAbandoned(config);

  if (outcome === RefreshOutcome.SUCCESS) return client.request(config);
  if (outcome === RefreshOutcome.REJECTED) reportAuthFailure();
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
