import { createHash, createHmac, timingSafeEqual } from 'node:crypto';

import type { TelegramLoginBody } from '@ambrel/api-client';

import { refuse } from '../http';
import type { Service } from '../types';

const LOGIN_LIFE_MS = 10 * 60_000;

/** The secret that the service shares with its bot. */
export const botSecret = ({ options }: Service): string =>
  options.telegramBotSecret || refuse(503, 'Telegram is not set up here');

/** Whether Telegram itself wrote this login, and just now. */
export function isGenuineLogin(service: Service, { hash, ...fields }: TelegramLoginBody): boolean {
  const age = service.now().getTime() - fields.auth_date * 1000;
  return isSame(hash, signatureOf(fields, botSecret(service))) && Math.abs(age) < LOGIN_LIFE_MS;
}

/** Telegram's widget signs the fields that it sends, each on a line of its own in the order of their names. */
export function signatureOf(fields: Omit<TelegramLoginBody, 'hash'>, secret: string): string {
  const signed = Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${value}`)
    .sort()
    .join('\n');
  const key = createHash('sha256').update(secret).digest();
  return createHmac('sha256', key).update(signed).digest('hex');
}

export function isSame(given: string, expected: string): boolean {
  const [a, b] = [Buffer.from(given), Buffer.from(expected)];
  return a.length === b.length && timingSafeEqual(a, b);
}
