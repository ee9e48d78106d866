import { loginSchema, refreshTokenSchema } from '@ambrel/domain';

import { body, refuse, routes } from '../http';
import { findAccountByEmail, toUser } from './accounts';
import { isPassword } from './passwords';
import { endSession, rotateSession, startSession } from './sessions';
import { signedIn } from './signedIn';

export function accountRoutes() {
  return routes()
    .post('/auth/login', async (call) => {
      const { email, password } = await body(call, loginSchema);
      const account = findAccountByEmail(call.var.service, email);
      if (!account?.passwordHash || !isPassword(password, account.passwordHash)) {
        refuse(401, 'E-mail or password is wrong');
      }
      return call.json({ user: toUser(account), tokens: startSession(call.var.service, account.id) });
    })
    .post('/auth/refresh', async (call) => {
      const { refreshToken = '' } = await body(call, refreshTokenSchema);
      const tokens = rotateSession(call.var.service, refreshToken);
      return tokens ? call.json(tokens) : refuse(401, 'This session has ended');
    })
    .post('/auth/logout', async (call) => {
      const { refreshToken = '' } = await body(call, refreshTokenSchema);
      endSession(call.var.service, refreshToken);
      return call.body(null, 204);
    })
    .get('/auth/me', signedIn, (call) => call.json(toUser(call.var.account)));
}
