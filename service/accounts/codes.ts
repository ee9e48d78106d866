import { createHash, randomInt, timingSafeEqual } from 'node:crypto';

import { sendMail } from '../mail';
import type { Service } from '../types';
import { table } from '../store';
import type { Account } from './accounts';

const CODE_LIFE_MS = 10 * 60_000;
const MAX_TRIES = 5;

const TEXTS = {
  'verify-email': 'confirms that this address is yours',
  'reset-password': 'lets you set a new password',
};

type Purpose = keyof typeof TEXTS;

interface Code {
  hash: string;
  expiresAt: number;
  triesLeft: number;
}

const codes = table<Code>('codes');

/** Mails a code of six digits. A new one replaces the last. */
export function sendCode(service: Service, { id, email }: Account, purpose: Purpose): void {
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  service.store.rows(codes, id).put(purpose, {
    hash: hash(code),
    expiresAt: service.now().getTime() + CODE_LIFE_MS,
    triesLeft: MAX_TRIES,
  });
  sendMail(service, { to: email, text: `${code} ${TEXTS[purpose]}. It is good for 10 minutes.` });
}

/** A code works once and runs out; after a few wrong guesses it is worthless. */
export function redeemCode(service: Service, accountId: string, purpose: Purpose, given: string): boolean {
  const sent = service.store.rows(codes, accountId);
  const code = sent.get(purpose);
  if (!code || code.triesLeft === 0 || code.expiresAt <= service.now().getTime()) return false;

  const isRight = timingSafeEqual(Buffer.from(hash(given)), Buffer.from(code.hash));
  if (isRight) sent.remove(purpose);
  else sent.put(purpose, { ...code, triesLeft: code.triesLeft - 1 });
  return isRight;
}

const hash = (code: string) => createHash('sha256').update(code).digest('hex');
