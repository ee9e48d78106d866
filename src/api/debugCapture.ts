/*
 * Records the exchanges of an axios client for a debug log. On the way out a request is stamped
 * with an id and a start time; when its answer or failure arrives, the stamp is read from the
 * config and an entry goes to the one sink that the module holds. The interceptors pass on what
 * they were given.
 */
import type { AxiosInstance, AxiosResponse, InternalAxiosRequestConfig } from 'axios';

/** One exchange with the service, as the debug log shows it. */
export interface DebugLogEntry {
  id: string;
  /** When the answer or the failure arrived. */
  timestamp: number;
  method: string;
  url: string;
  /**
   * Null when no answer came at all.
   */
  status: number | null;
  /**
   * In milliseconds; 0 for a request without a stamp.
   */
  duration: number;
  requestBody: string | null;
  responseBody: string | null;
  error: string | null;
}

declare module 'axios' {
  interface InternalAxiosRequestConfig {
    capture?: { id: string; startedAt: number };
  }
}

const MAX_BODY_LENGTH = 2000;

const SECRETS = new Set([
  'password',
  'currentPassword',
  'newPassword',
  'refreshToken',
  'accessToken',
  'idToken',
  'code',
  'hash',
]);

let sink: ((entry: DebugLogEntry) => void) | null = null;
let counter = 0;

/** Hands every exchange to the sink. Without a sink nothing is captured. */
export function configureDebugLogger(newSink: (entry: DebugLogEntry) => void): void {
  sink = newSink;
}

export function attachDebugInterceptors(client: AxiosInstance): void {
  client.interceptors.request.use(
    (config) => {
      // A request that is sent again gets a new stamp, so each try is an entry with its own
      // duration.
      config.capture = { id: nextId(), startedAt: Date.now() };
      return config;
    },
    null,
    { synchronous: true },
  );
  client.interceptors.response.use(
    (response) => {
      capture(response.config, response, null);
      return response;
    },
    (failure) => {
      if (failure.config) capture(failure.config, failure.response, failure.message || 'Unknown error');
      throw failure;
    },
  );
}

/**
 * The counter keeps apart two requests of the same millisecond.
 */
const nextId = () => `${Date.now()}-${++counter}`;

function capture(
  config: InternalAxiosRequestConfig,
  response: AxiosResponse | undefined,
  error: string | null,
) {
  const now = Date.now();
  sink?.({
    id: config.capture?.id ?? nextId(),
    timestamp: now,
    method: (config.method ?? 'get').toUpperCase(),
    url: config.url ?? '',
    status: response?.status ?? null,
    duration: config.capture ? now - config.capture.startedAt : 0,
    requestBody: describeBody(config.data),
    responseBody: describeBody(response?.data),
    error,
  });
}

function describeBody(body: unknown): string | null {
  if (body === undefined || body === null) return null;
  // The replacer meets names at every depth, so a token inside a nested object is masked too.
  const text = JSON.stringify(readable(body), (name, value) => (SECRETS.has(name) ? '***' : value)) ?? '';
  // Text that isn't JSON is shown as it is, without the quotes that `stringify` puts around it.
  const shown = typeof body === 'string' && !isJson(body) ? body : text;
  // Cut only after masking, as half a JSON text could no longer be parsed. 2,500 characters become
  // 2,000 and three dots.
  return shown.length > MAX_BODY_LENGTH ? `${shown.slice(0, MAX_BODY_LENGTH)}...` : shown;
}

/** By the time it is captured, a sent body is JSON text already. */
function readable(body: unknown): unknown {
  return typeof body === 'string' && isJson(body) ? JSON.parse(body) : body;
}

function isJson(text: string): boolean {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}
