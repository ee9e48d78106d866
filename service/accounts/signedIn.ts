import { createMiddleware } from 'hono/factory';

import { refuse, type Env } from '../http';
import { findAccount } from './accounts';
import { accountOfToken } from './sessions';

/** Everything behind this is answered to a signed-in user only, and from her own records. */
export const signedIn = createMiddleware<Env>(async (call, next) => {
  const { service } = call.var;
  const token = call.req.header('Authorization')?.replace(/^Bearer /, '') ?? '';
  const account = findAccount(service, accountOfToken(service, token) ?? '');
  if (!account) refuse(401, 'Sign in first');

  call.set('account', account);
  await next();
});
