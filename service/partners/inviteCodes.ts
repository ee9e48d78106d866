import { randomInt } from 'node:crypto';

import type { Service } from '../types';
import { table } from '../store';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789';
const LENGTH = 8;

/** Everyone has one code. It holds until its owner asks for a new one, or ends a link. */
const inviteCodes = table<string>('invite-codes');

export const inviteCodeOf = (service: Service, owner: string): string =>
  service.store.rows(inviteCodes, owner).get('current') ?? renewInviteCode(service, owner);

export function renewInviteCode({ store }: Service, owner: string): string {
  const code = Array.from({ length: LENGTH }, () => LETTERS[randomInt(LETTERS.length)]).join('');
  return store.rows(inviteCodes, owner).put('current', code);
}

export const whoInvitesWith = ({ store }: Service, code: string): string | undefined =>
  store.owners(inviteCodes).find((owner) => store.rows(inviteCodes, owner).get('current') === code);
