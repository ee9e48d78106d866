import {
  addBreadcrumb,
  apiClient,
  BreadcrumbCategory,
  currentSession,
  getHttpStatus,
  RefreshOutcome,
  type AuthTokens,
  type RefreshResult,
} from '@ambrel/api-client';

import type { RefreshTokenRead } from './refreshTokenStore';

export interface RefreshCollaborators {
  getStoredToken: () => Promise<RefreshTokenRead>;
  persistToken: (token: string) => Promise<boolean>;
  setAccessToken: (token: string) => void;
}

/** An answer that comes late still brings the new tokens. Who waits for it gives up sooner. */
const TIME_LIMIT_MS = 30_000;

const TRANSIENT: RefreshResult = { outcome: RefreshOutcome.TRANSIENT };
const REJECTED: RefreshResult = { outcome: RefreshOutcome.REJECTED };

/** Trades the stored refresh token for a new pair of tokens. */
export async function performSessionRefresh(device: RefreshCollaborators): Promise<RefreshResult> {
  const session = currentSession();
  const stored = await device.getStoredToken();
  if (stored.readFailed) return TRANSIENT;
  if (!stored.token) return REJECTED;

  try {
    const { data } = await apiClient.post<AuthTokens>(
      '/auth/refresh',
      { refreshToken: stored.token },
      { timeout: TIME_LIMIT_MS },
    );
    if (!data.accessToken || !data.refreshToken) return TRANSIENT; // not from our service: a proxy's, say
    if (session === currentSession()) await device.persistToken(data.refreshToken);
    if (session !== currentSession()) return TRANSIENT; // it has ended, or someone else has signed in
    device.setAccessToken(data.accessToken);
    return { outcome: RefreshOutcome.SUCCESS, accessToken: data.accessToken };
  } catch (failure) {
    if (!isRefusal(failure)) return TRANSIENT;
    return verdictOnRefusal(stored.token, await device.getStoredToken());
  }
}

/** A sign-in may have stored a new token meanwhile; then only the old one was refused, not the session. */
function verdictOnRefusal(refused: string, current: RefreshTokenRead): RefreshResult {
  if (current.readFailed) return TRANSIENT;
  if (!current.token || current.token === refused) return REJECTED;

  addBreadcrumb({
    category: BreadcrumbCategory.AUTH,
    message: 'refresh rejection ignored — token rotated by another flow',
  });
  return TRANSIENT;
}

export function isRefusal(failure: unknown): boolean {
  const status = getHttpStatus(failure);
  return status === 401 || status === 403;
}
