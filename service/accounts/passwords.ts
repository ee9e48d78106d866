/*
 * Hashes a password for storage and checks a typed one against the stored string. The salt and the
 * cost travel inside that string, so isPassword can repeat the very computation of hashPassword
 * even after the configured cost has changed.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

import type { ServiceOptions } from '../types';

const HASH_BYTES = 32;
const USUAL_COST = 16_384;

/** Salt, hash and what the hash costs, parted by colons. */
export function hashPassword(password: string, { passwordCost = USUAL_COST }: ServiceOptions): string {
  // A fresh salt for each call gives two accounts with the same password different hashes.
  const salt = randomBytes(16);
  // scrypt accepts only a power of two above 1 as N and throws on other values, so passwordCost
  // has to be one.
  const hash = scryptSync(password, salt, HASH_BYTES, { N: passwordCost });
  return [salt.toString('hex'), hash.toString('hex'), passwordCost].join(':');
}

export function isPassword(password: string, stored: string): boolean {
  // The defaults let a string with missing parts run through: an empty one gives an empty salt, an
  // empty hash and the usual cost, and ends in false below.
  const [salt = '', hash = '', cost = USUAL_COST] = stored.split(':');
  const given = scryptSync(password, Buffer.from(salt, 'hex'), HASH_BYTES, { N: Number(cost) });
  const expected = Buffer.from(hash, 'hex');
  // timingSafeEqual throws when the lengths differ, so the length has to be checked first. A
  // stored hash that is empty or cut short gives false this way instead of an error.
  return expected.length === HASH_BYTES && timingSafeEqual(given, expected);
}
