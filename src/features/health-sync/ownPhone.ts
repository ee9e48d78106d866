import { plainStore } from '@/platform/plainStore';
import { authStorage, useAuthStore } from '@/session';

/** Who has let the app read this phone's health data. */
const ACCOUNT = 'health_account';

/**
 * The phone's permission is the app's, whoever is signed in. So what the phone holds stays out of the account of anyone who
 * signs in there later, and that person's diary out of the phone, until she connects it, too.
 */
export async function isOthersPhone(): Promise<boolean> {
  const owner = await plainStore.get(ACCOUNT);
  return owner !== null && owner !== (await currentAccount());
}

/** For a phone that can be read. Where nobody is known to have connected it, it becomes hers who is signed in now. */
export async function tryToClaimPhone(): Promise<boolean> {
  if (await isOthersPhone()) return false;
  await claimPhone();
  return true;
}

/** She has connected it herself. */
export async function claimPhone(): Promise<void> {
  const user = await currentAccount();
  if (user) await plainStore.set(ACCOUNT, user);
}

/** Without a screen nobody has been signed in yet, but the phone remembers her. */
const currentAccount = async (): Promise<string | undefined> =>
  useAuthStore.getState().userId ?? (await authStorage.getCachedUserProfile())?.id;
