import { loginSchema, refreshTokenSchema, registerSchema } from '@ambrel/domain';

import { body, refuse, routes, type Call } from '../http';
import { changeAccount, createAccount, findAccountByEmail, toUser, type Account } from './accounts';
import { sendCode } from './codes';
import { hashPassword, isPassword } from './passwords';
import { endSession, endSessionsOf, renewSession, startSession } from './sessions';
import { signedIn } from './signedIn';

/** Coming and going. */
export function accountRoutes() {
  return routes()
    .post('/auth/register', async (call) => {
      const { service } = call.var;
      const { email, password, displayName = null, goal = null } = await body(call, registerSchema);
      if (findAccountByEmail(service, email)) refuse(409, 'There is an account with this email already');

      const account = createAccount(service, {
        email,
        displayName,
        goal,
        passwordHash: hashPassword(password, service.options),
      });
      sendCode(service, account, 'verify-email');
      return call.json(authResult(call, account), 201);
    })
    .post('/auth/login', async (call) => {
      const { email, password } = await body(call, loginSchema);
      return call.json(authResult(call, accountOf(call, email, password)));
    })
    .post('/auth/refresh', async (call) => {
      const { refreshToken = '' } = await body(call, refreshTokenSchema);
      const tokens = renewSession(call.var.service, refreshToken);
      return tokens ? call.json(tokens) : refuse(401, 'This session has ended');
    })
    .post('/auth/logout', signedIn, async (call) => {
      const { refreshToken = '' } = await body(call, refreshTokenSchema);
      endSession(call.var.service, refreshToken);
      return call.body(null, 204);
    })
    .post('/auth/logout-all', signedIn, (call) => {
      const { service, account } = call.var;
      endSessionsOf(service, account.id);
      changeAccount(service, account.id, { pushToken: null }); // a phone that she has lost shows nothing more
      return call.body(null, 204);
    })
    .get('/auth/me', signedIn, (call) => call.json(toUser(call.var.account)));
}

/** What every way of signing in answers with. */
export const authResult = (call: Call, account: Account) => ({
  user: toUser(account),
  tokens: startSession(call.var.service, account.id),
});

/** The account that the e-mail and the password open together. Which of the two is wrong is not told. */
export function accountOf(call: Call, email: string, password: string): Account {
  const account = findAccountByEmail(call.var.service, email);
  if (!account?.passwordHash || !isPassword(password, account.passwordHash)) {
    return refuse(401, 'Email or password is wrong');
  }
  return account;
}
