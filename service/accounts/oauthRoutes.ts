import { oauthLoginSchema } from '@ambrel/domain';

import { body, refuse, routes, type Call } from '../http';
import { authResult } from './accountRoutes';
import {
  createAccount,
  findAccountByEmail,
  findAccountByIdentity,
  changeAccount,
  type Account,
} from './accounts';
import { confirmAddress } from './confirmedAddress';
import { readIdentityToken, type Provider } from './identityTokens';

/** Signing in with an account at Google or Apple. */
export function oauthRoutes() {
  return routes()
    .post('/auth/oauth/google', (call) => signInWith(call, 'google'))
    .post('/auth/oauth/apple', (call) => signInWith(call, 'apple'));
}

async function signInWith(call: Call, provider: Provider) {
  const { service } = call.var;
  const { idToken, fullName, goal = null } = await body(call, oauthLoginSchema);
  const {
    sub,
    email,
    email_verified: isEmailVerified,
    name,
  } = await readIdentityToken(service, provider, idToken);
  const identity = `${provider}:${sub}`;

  const known = findAccountByIdentity(service, identity);
  if (known) return call.json(authResult(call, known));
  if (!email || !isEmailVerified) refuse(400, 'This account has no confirmed email');

  const sameEmail = findAccountByEmail(service, email);
  const account = sameEmail
    ? adopt(call, sameEmail, identity)
    : createAccount(service, {
        email,
        displayName: fullName ?? name ?? null,
        goal,
        isEmailVerified,
        identities: [identity],
      });
  return call.json(authResult(call, account));
}

function adopt({ var: { service } }: Call, account: Account, identity: string): Account {
  const { identities } = confirmAddress(service, account);
  return changeAccount(service, account.id, { identities: [...identities, identity] });
}
