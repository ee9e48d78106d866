import { createHash, randomBytes } from 'node:crypto';

import type { AuthTokens } from '@ambrel/api-client';

import type { Service } from '../service';
import { EVERYBODY, table } from '../store';

const ACCESS_TOKEN_LIFE_MS = 15 * 60_000;

/** One signed-in device. Of its tokens only the hashes are kept. */
interface Session {
  accountId: string;
  accessHash: string;
  refreshHash: string;
  accessExpiresAt: number;
}

const sessions = table<Session>('sessions');

export function startSession(service: Service, accountId: string): AuthTokens {
  const tokens = { accessToken: newToken(), refreshToken: newToken() };
  const session = {
    accountId,
    accessHash: hash(tokens.accessToken),
    refreshHash: hash(tokens.refreshToken),
    accessExpiresAt: service.now().getTime() + ACCESS_TOKEN_LIFE_MS,
  };
  all(service).put(session.refreshHash, session);
  return tokens;
}

/** Trades a refresh token for new tokens. It works once: the old one is refused from then on. */
export function rotateSession(service: Service, refreshToken: string): AuthTokens | null {
  const session = all(service).get(hash(refreshToken));
  if (!session) return null;
  all(service).remove(session.refreshHash);
  return startSession(service, session.accountId);
}

export function accountOfToken(service: Service, accessToken: string): string | null {
  const wanted = hash(accessToken);
  const session = all(service)
    .list()
    .find(({ accessHash }) => accessHash === wanted);
  return session && session.accessExpiresAt > service.now().getTime() ? session.accountId : null;
}

export function endSession(service: Service, refreshToken: string): void {
  all(service).remove(hash(refreshToken));
}

/** Signs an account out on its devices, but for the one that holds the given token. */
export function endSessionsOf(service: Service, accountId: string, keptAccessToken = ''): void {
  for (const { accessHash, refreshHash } of sessionsOf(service, accountId)) {
    if (accessHash !== hash(keptAccessToken)) all(service).remove(refreshHash);
  }
}

/** The access tokens of an account are refused from now on; its refresh tokens still work. */
export function expireSessionsOf(service: Service, accountId: string): void {
  for (const session of sessionsOf(service, accountId)) {
    all(service).put(session.refreshHash, { ...session, accessExpiresAt: 0 });
  }
}

const all = ({ store }: Service) => store.rows(sessions, EVERYBODY);

const sessionsOf = (service: Service, accountId: string) =>
  all(service)
    .list()
    .filter((session) => session.accountId === accountId);

const newToken = () => randomBytes(32).toString('base64url');
const hash = (token: string) => createHash('sha256').update(token).digest('hex');
