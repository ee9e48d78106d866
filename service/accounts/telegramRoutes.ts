import { telegramCompleteSchema, telegramLoginSchema } from '@ambrel/domain';
import type { TelegramCompleteBody } from '@ambrel/api-client';

import { body, refuse, routes, type Call } from '../http';
import type { Service } from '../types';
import { accountOf, authResult } from './accountRoutes';
import {
  createAccount,
  deleteAccount,
  findAccountByEmail,
  findAccountByIdentity,
  changeAccount,
  type Account,
} from './accounts';
import { sendCode } from './codes';
import { hashPassword } from './passwords';
import { signedIn } from './signedIn';
import { isGenuineLogin } from './telegram';

/** Signing in with Telegram, and what a new user may add to it. */
export function telegramRoutes() {
  return routes()
    .post('/auth/oauth/telegram', async (call) => {
      const { service } = call.var;
      const {
        id,
        first_name,
        last_name,
        username,
        photo_url,
        auth_date,
        hash,
        goal = null,
      } = await body(call, telegramLoginSchema);
      const login = { id, first_name, last_name, username, photo_url, auth_date, hash };
      if (!isGenuineLogin(service, login)) refuse(401, 'This Telegram login is not valid');

      const known = findAccountByIdentity(service, identityOf(id));
      const displayName = [first_name, last_name].filter(Boolean).join(' ') || null;
      const account =
        known ?? createAccount(service, { email: '', displayName, goal, identities: [identityOf(id)] });
      return call.json({ ...authResult(call, account), isNewUser: !known });
    })
    .post('/auth/oauth/telegram/complete', signedIn, async (call) => {
      const { telegramId, ...wish } = await body(call, telegramCompleteSchema);
      return call.json(authResult(call, completed(call, freshAccount(call, telegramId), wish)));
    });
}

function completed(call: Call, account: Account, wish: Omit<TelegramCompleteBody, 'telegramId'>): Account {
  const { service } = call.var;
  const { email, password, displayName = account.displayName, linkExisting } = wish;
  if (!email) return account;
  if (!password) return refuse(400, 'A password is needed too');
  if (linkExisting) return moveInto(service, account, accountOf(call, email, password));
  if (findAccountByEmail(service, email)) refuse(409, 'There is an account with this email already');

  const passwordHash = hashPassword(password, service.options);
  const withEmail = changeAccount(service, account.id, { email, displayName, passwordHash });
  sendCode(service, withEmail, 'verify-email');
  return withEmail;
}

/**
 * Anyone can name a Telegram id. Only the session that its login opened proves whose it is, or his Telegram would open
 * her account as soon as she has typed her password under his id. And only an account with nothing in it can still move.
 */
function freshAccount({ var: { account } }: Call, telegramId: string): Account {
  const isHis = account.identities.includes(identityOf(telegramId));
  if (!isHis || account.email || account.onboardingCompletedAt) refuse(403, 'Sign in with Telegram again');
  return account;
}

/** The account that she already had takes over the Telegram id; the new one was still empty. */
function moveInto(service: Service, fresh: Account, existing: Account): Account {
  deleteAccount(service, fresh.id);
  return changeAccount(service, existing.id, { identities: [...existing.identities, ...fresh.identities] });
}

const identityOf = (telegramId: string | number) => `telegram:${telegramId}`;
