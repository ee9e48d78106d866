import { useAuthStore } from '@/session';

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
