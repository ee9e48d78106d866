import { renewInviteCode } from '../partners/inviteCodes';
import { standingSides, unlink } from '../partners/partnerships';
import type { Service } from '../types';
import { changeAccount, type Account } from './accounts';
import { endSessionsOf } from './sessions';
import { forgetChat } from './telegramChats';

/**
 * She has shown that the address is hers, so the account is too. Unless she had done so before, someone else may have
 * made it in her name: whatever opened it until now no longer does, no reminder reaches that person's phone or chat, and
 * nobody whom that person linked follows her.
 */
export function confirmAddress(service: Service, account: Account): Account {
  if (account.isEmailVerified) return account;
  endSessionsOf(service, account.id);
  forgetChat(service, account.id);
  for (const side of standingSides(service, account.id)) unlink(service, account.id, side);
  renewInviteCode(service, account.id);
  return changeAccount(service, account.id, {
    isEmailVerified: true,
    passwordHash: null,
    identities: [],
    pushToken: null,
  });
}
