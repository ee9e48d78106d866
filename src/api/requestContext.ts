import { withTimeoutFallback } from './withTimeoutFallback';

/** How long a request waits for its answer, and for a new token. */
export const TIME_LIMIT_MS = 10_000;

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

// What every request carries, and which session it belongs to. It stands apart from the client, which is loaded with the
// first request: before the sign-in there is none.

let auth: AuthSettings | null = null;
let isFailureReported = false;
let refreshInFlight: Promise<RefreshResult> | null = null;
let session = 0;
let isLeaving = false;
let getLocale: (() => string) | null = null;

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

export function reportAuthFailure(): void {
  if (isFailureReported) return;
  isFailureReported = true;
  auth?.onAuthFailure?.();
}

export const requestLocale = (): string => getLocale?.() ?? '';

export function configureLocale(getter: () => string): void {
  getLocale = getter;
}

/** Which session it is: a request that was made in another one is abandoned. */
export const currentSession = (): number => session;

/** Tells later on whether she is still there, and nobody else. */
export function watchSession(): () => boolean {
  const watched = session;
  return () => watched === session && !isLeaving;
}

/**
 * She has signed out, but what she has changed may still be sent, as long as her requests aren't abandoned. Nobody is there
 * any more to be told or asked anything about it.
 */
export function beginSignOut(): void {
  isLeaving = true;
}

export const isSigningOut = (): boolean => isLeaving;

/** Drops the answers to all requests of the session that ends now, and never sends them again in the next one. */
export function abandonRequests(): void {
  session += 1;
  isLeaving = false;
  refreshInFlight = null;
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
