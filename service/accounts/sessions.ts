import { createHash, randomBytes } from 'node:crypto';

import type { AuthTokens } from '@ambrel/api-client';

import { EVERYBODY, table } from '../store';
import type { Service } from '../types';

const ACCESS_TOKEN_LIFE_MS = 15 * 60_000;

/** A pair of tokens that a device holds. Only their hashes are kept. */
interface Session {
  accountId: string;
  accessHash: string;
  refreshHash: string;
  accessExpiresAt: number;
  /** The refresh token that was traded for this pair. It works until one of this pair has been used. */
  formerHash?: string;
}

const sessions = table<Session>('sessions');

export function startSession(service: Service, accountId: string, formerHash?: string): AuthTokens {
  const tokens = { accessToken: newToken(), refreshToken: newToken() };
  const session = {
    accountId,
    accessHash: hash(tokens.accessToken),
    refreshHash: hash(tokens.refreshToken),
    accessExpiresAt: service.now().getTime() + ACCESS_TOKEN_LIFE_MS,
    formerHash,
  };
  all(service).put(session.refreshHash, session);
  return tokens;
}

/**
 * Trades a refresh token for new tokens. The answer may never arrive, so the old one goes on working until one of the
 * new ones is used.
 */
export function renewSession(service: Service, refreshToken: string): AuthTokens | null {
  const session = all(service).get(hash(refreshToken));
  if (!session) return null;
  settle(service, session);
  return startSession(service, session.accountId, session.refreshHash);
}

export function accountOfToken(service: Service, accessToken: string): string | null {
  const wanted = hash(accessToken);
  const session = all(service)
    .list()
    .find(({ accessHash }) => accessHash === wanted);
  if (!session || session.accessExpiresAt <= service.now().getTime()) return null;
  settle(service, session);
  return session.accountId;
}

/**
 * These tokens have arrived. The one that they were traded for ends, and so does every other pair that it was traded
 * for: a lost answer, or a thief's.
 */
function settle(service: Service, { formerHash, ...session }: Session): void {
  if (!formerHash) return;
  all(service).remove(formerHash);
  endRenewalsOf(service, formerHash);
  all(service).put(session.refreshHash, session);
}

export function endSession(service: Service, refreshToken: string): void {
  const refreshHash = hash(refreshToken);
  const session = all(service).get(refreshHash);
  if (!session) return;
  settle(service, session);
  endRenewalsOf(service, refreshHash);
  all(service).remove(refreshHash);
}

function endRenewalsOf(service: Service, refreshHash: string): void {
  for (const session of all(service).list()) {
    if (session.formerHash === refreshHash) all(service).remove(session.refreshHash);
  }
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
