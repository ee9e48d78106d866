import { TELEGRAM_LOGIN_PAGE } from './buildSettings';
import { openWebPage } from './openLink';

/** The page of our web site on which she signs in with Telegram. It leads back into the app. */
export const telegramLoginPage = {
  isAvailable: (): boolean => TELEGRAM_LOGIN_PAGE !== '',
  open: (state: string): Promise<void> => openWebPage(`${TELEGRAM_LOGIN_PAGE}?state=${state}`),
};
