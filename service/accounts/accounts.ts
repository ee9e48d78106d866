import { randomUUID } from 'node:crypto';

import type { User } from '@ambrel/api-client';

import type { Service } from '../service';
import { EVERYBODY, table } from '../store';

/** The user as the app sees her, and what only the service knows. */
export interface Account extends User {
  passwordHash: string | null;
}

const accounts = table<Account>('accounts');

export const findAccount = ({ store }: Service, id: string): Account | undefined =>
  store.rows(accounts, EVERYBODY).get(id);

export const findAccountByEmail = ({ store }: Service, email: string): Account | undefined =>
  store
    .rows(accounts, EVERYBODY)
    .list()
    .find((account) => account.email.toLowerCase() === email.toLowerCase());

export const saveAccount = ({ store }: Service, account: Account): Account =>
  store.rows(accounts, EVERYBODY).put(account.id, account);

export function createAccount(service: Service, fields: Partial<Account> & { email: string }): Account {
  return saveAccount(service, {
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
    ...fields,
  });
}

export function toUser({ passwordHash: _secret, ...user }: Account): User {
  return user;
}
