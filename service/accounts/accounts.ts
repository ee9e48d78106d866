import { randomUUID } from 'node:crypto';

import type { User } from '@ambrel/api-client';
import { ConsentType } from '@ambrel/domain';

import { acceptConsent } from '../settings/consents';
import { EVERYBODY, table } from '../store';
import type { Service } from '../types';
import { endSessionsOf } from './sessions';

/** The user as the app sees her, and what only the service knows. */
export interface Account extends User {
  /** Null for who came by Google, Apple or Telegram and never chose a password. */
  passwordHash: string | null;
  /** She has shown that the address is hers. */
  isEmailVerified: boolean;
  /** Where her phone is reached. */
  pushToken: string | null;
  /** Who she is elsewhere, such as "google:1234". */
  identities: string[];
}

const accounts = table<Account>('accounts');

export const findAccount = ({ store }: Service, id: string): Account | undefined =>
  store.rows(accounts, EVERYBODY).get(id);

export const findAccountByEmail = (service: Service, email: string): Account | undefined =>
  all(service).find((account) => account.email.toLowerCase() === email.toLowerCase());

export const findAccountByIdentity = (service: Service, identity: string): Account | undefined =>
  all(service).find(({ identities }) => identities.includes(identity));

/** Changes what it names, and nothing else of her account. */
export function changeAccount({ store }: Service, id: string, change: Partial<Account>): Account {
  const rows = store.rows(accounts, EVERYBODY);
  return rows.put(id, { ...rows.get(id)!, ...change });
}

/** A phone is reached for the account that named it last, and for no other. */
export function reachBy(service: Service, id: string, pushToken: string): void {
  for (const other of all(service)) {
    if (other.pushToken === pushToken) changeAccount(service, other.id, { pushToken: null });
  }
  changeAccount(service, id, { pushToken });
}

/** Whoever makes an account accepts the policy of that day. */
export function createAccount(service: Service, fields: Partial<Account> & { email: string }): Account {
  const account: Account = {
    id: randomUUID(),
    displayName: null,
    avatarUrl: null,
    gravatarUrl: null,
    gender: null,
    goal: null,
    birthDate: null,
    onboardingCompletedAt: null,
    createdAt: service.now().toISOString(),
    passwordHash: null,
    isEmailVerified: false,
    pushToken: null,
    identities: [],
    ...fields,
  };
  acceptConsent(service, account.id, ConsentType.PRIVACY_POLICY, new Date(account.createdAt));
  return service.store.rows(accounts, EVERYBODY).put(account.id, account);
}

/** Removes the account and all that belongs to it. */
export function deleteAccount(service: Service, id: string): void {
  endSessionsOf(service, id);
  service.store.rows(accounts, EVERYBODY).remove(id);
  service.store.forget(id);
}

export function toUser(account: Account): User {
  const {
    passwordHash: _hash,
    isEmailVerified: _verified,
    pushToken: _token,
    identities: _ids,
    ...user
  } = account;
  return user;
}

export const hasAccounts = (service: Service): boolean => all(service).length > 0;

const all = ({ store }: Service) => store.rows(accounts, EVERYBODY).list();
