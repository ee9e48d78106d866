import {
  changePasswordSchema,
  forgotPasswordSchema,
  resetPasswordSchema,
  verifyEmailSchema,
} from '@ambrel/domain';

import { body, refuse, routes } from '../http';
import { findAccountByEmail, changeAccount } from './accounts';
import { redeemCode, sendCode } from './codes';
import { confirmAddress } from './confirmedAddress';
import { hashPassword, isPassword } from './passwords';
import { endSessionsOf } from './sessions';
import { accessToken, signedIn } from './signedIn';

// What is wrong here is refused with 400: a 401 would tell the app that its session has run out.

export function passwordRoutes() {
  return routes()
    .post('/auth/verify-email', signedIn, async (call) => {
      const { service, account } = call.var;
      const { userId, code } = await body(call, verifyEmailSchema);
      if (userId !== account.id || !redeemCode(service, account.id, 'verify-email', code)) {
        refuse(400, 'This code is wrong or has run out');
      }
      changeAccount(service, account.id, { isEmailVerified: true });
      return call.body(null, 204);
    })
    .post('/auth/verify-email/resend', signedIn, (call) => {
      sendCode(call.var.service, call.var.account, 'verify-email');
      return call.body(null, 204);
    })
    .post('/auth/forgot-password', async (call) => {
      const { email } = await body(call, forgotPasswordSchema);
      const account = findAccountByEmail(call.var.service, email);
      if (account) sendCode(call.var.service, account, 'reset-password');
      return call.body(null, 204); // in either case: who has an account here is nobody's business
    })
    .post('/auth/reset-password', async (call) => {
      const { service } = call.var;
      const { email, code, newPassword } = await body(call, resetPasswordSchema);
      const account = findAccountByEmail(service, email);
      if (!account || !redeemCode(service, account.id, 'reset-password', code)) {
        return refuse(400, 'This code is wrong or has run out');
      }
      confirmAddress(service, account); // the code came by mail
      const passwordHash = hashPassword(newPassword, service.options);
      changeAccount(service, account.id, { passwordHash, pushToken: null });
      endSessionsOf(service, account.id);
      return call.body(null, 204);
    })
    .post('/auth/change-password', signedIn, async (call) => {
      const { currentPassword, newPassword } = await body(call, changePasswordSchema);
      const { service, account } = call.var;
      if (!account.passwordHash || !isPassword(currentPassword, account.passwordHash)) {
        refuse(400, 'The current password is wrong');
      }
      changeAccount(service, account.id, { passwordHash: hashPassword(newPassword, service.options) });
      endSessionsOf(service, account.id, accessToken(call));
      return call.body(null, 204);
    });
}
