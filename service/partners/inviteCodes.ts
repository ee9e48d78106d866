import { randomInt } from 'node:crypto';

import { FeatureKey } from '@ambrel/domain';

import { usesFeature } from '../settings/preferences';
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

/** Nobody, while the owner of the code has switched partners off. */
export function whoInvitesWith(service: Service, code: string): string | undefined {
  const { store } = service;
  const owner = store.owners(inviteCodes).find((id) => store.rows(inviteCodes, id).get('current') === code);
  return owner && usesFeature(service, owner, FeatureKey.PARTNERS) ? owner : undefined;
}
