import { createMiddleware } from 'hono/factory';

import { refuse, type Call, type Env } from '../http';
import { findAccount } from './accounts';
import { accountOfToken } from './sessions';

/** Everything behind this is answered to a signed-in user only, and from her own records. */
export const signedIn = createMiddleware<Env>(async (call, next) => {
  const { service } = call.var;
  const account = findAccount(service, accountOfToken(service, accessToken(call)) ?? '');
  if (!account) refuse(401, 'Sign in first');

  call.set('account', account);
  await next();
});

export const accessToken = (call: Call): string =>
  call.req.header('Authorization')?.replace(/^Bearer /, '') ?? '';
