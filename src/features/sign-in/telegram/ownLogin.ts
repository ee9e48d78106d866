import { plainStore } from '@/platform/plainStore';
import { randomId } from '@/platform/randomId';
import { telegramLoginPage } from '@/platform/telegramLoginPage';
import { useAuthStore } from '@/session';

// Anyone can send her a link with a login of his own in it. She would write her diary into his account, or give his
// Telegram the key to hers. So a login counts only where it has begun, and only for as long as Telegram's signature.

const LIFE_MS = 10 * 60_000;

/** Sends her to Telegram with a word that the link back has to bring along. The phone may end the app meanwhile. */
export async function beginLogin(): Promise<void> {
  const state = randomId();
  await plainStore.set('telegram_login', JSON.stringify({ state, begunAt: Date.now() }));
  await telegramLoginPage.open(state);
}

/** Whether a link answers the login that this phone has just begun. */
export async function isOwnLogin(state: string | undefined): Promise<boolean> {
  const begun = JSON.parse((await plainStore.get('telegram_login')) ?? '{}');
  return state !== undefined && state === begun.state && Date.now() - begun.begunAt < LIFE_MS;
}

export interface Newcomer {
  userId: string;
  telegramId: string;
  firstName: string;
}

let newcomer: Newcomer | null = null;

/** Remembers for whom Telegram has just made an account here. She may add an address to it. */
export const welcomeNewcomer = (user: Newcomer): void => void (newcomer = user);

/** Null once someone else is signed in. */
export const currentNewcomer = (): Newcomer | null =>
  newcomer?.userId === useAuthStore.getState().userId ? newcomer : null;
