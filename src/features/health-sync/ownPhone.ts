import { plainStore } from '@/platform/plainStore';
import { authStorage, useAuthStore } from '@/session';

/** Whose readings the phone holds. */
const ACCOUNT = 'health_account';

/**
 * The phone lets the app read, whoever is signed in. So her periods stay out of the account of anyone else who uses it,
 * until that person connects it, too. Where nobody is known to have done so, it is she who is signed in now.
 */
export async function isOwnPhone(): Promise<boolean> {
  const user = await currentAccount();
  if (!user) return false;
  const owner = await plainStore.get(ACCOUNT);
  if (!owner) await plainStore.set(ACCOUNT, user);
  return !owner || owner === user;
}

/** She has connected it herself. */
export async function claimPhone(): Promise<void> {
  const user = await currentAccount();
  if (user) await plainStore.set(ACCOUNT, user);
}

/** Without a screen nobody has been signed in yet, but the phone remembers her. */
const currentAccount = async (): Promise<string | undefined> =>
  useAuthStore.getState().userId ?? (await authStorage.getCachedUserProfile())?.id;
