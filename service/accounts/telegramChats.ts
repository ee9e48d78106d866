/*
 * Ties a Telegram chat to an account by means of a short-lived token. newLinkToken stores a token
 * with the account it belongs to, and linkChat later trades that token for a chat record under the
 * same account. Tokens lie in rows shared by all accounts, because linkChat is given a token and
 * no account. Chats lie in the rows of their own account, where chatOf and forgetChat find them.
 */
import { randomUUID } from 'node:crypto';

import { refuse } from '../http';
import { EVERYBODY, table } from '../store';
import type { Service } from '../types';

const TOKEN_LIFE_MS = 10 * 60_000;

interface LinkToken {
  accountId: string;
  expiresAt: number;
}

export interface TelegramChat {
  chatId: string;
  username: string | null;
}

const linkTokens = table<LinkToken>('telegram-link-tokens');
const chats = table<TelegramChat>('telegram-chats');

/**
 * An account has one chat at most, since its row has the fixed key 'current'. Linking another chat
 * writes to that same key.
 */
export const chatOf = ({ store }: Service, accountId: string): TelegramChat | undefined =>
  store.rows(chats, accountId).get('current');

export const forgetChat = ({ store }: Service, accountId: string): boolean =>
  store.rows(chats, accountId).remove('current');

/** What the link to the bot carries, so that the bot can tell whose chat it is. */
export function newLinkToken(service: Service, accountId: string): string {
  const token = randomUUID();
  const expiresAt = service.now().getTime() + TOKEN_LIFE_MS;
  service.store.rows(linkTokens, EVERYBODY).put(token, { accountId, expiresAt });
  return token;
}

/**
 * Finds the newest token of the account, provided that entries come in the order in which they
 * were put. The expiry is not looked at, and an account without a token gets an empty string.
 */
export function lastLinkToken({ store }: Service, accountId: string): string {
  const tokens = store.rows(linkTokens, EVERYBODY).entries();
  return tokens.findLast(([, token]) => token.accountId === accountId)?.[0] ?? '';
}

/** She followed the link and pressed "Start". It works once. */
export function linkChat(service: Service, linkToken: string, chat: TelegramChat): void {
  const tokens = service.store.rows(linkTokens, EVERYBODY);
  const token = tokens.get(linkToken);
  // Removed before the checks, so that a token is spent by its first use even when it has expired.
  tokens.remove(linkToken);
  // The token is already refused at the exact moment of expiry: one made at 12:00:00 works until
  // just before 12:10:00.
  if (!token || token.expiresAt <= service.now().getTime()) return refuse(404, 'This link has run out');
  // The account comes from the stored token and not from the caller, who can't choose whose chat
  // this becomes.
  service.store.rows(chats, token.accountId).put('current', chat);
}
