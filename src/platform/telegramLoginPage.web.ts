import { openWebPage } from './openLink';

/** The browser build is for development and tests. There is such a page when one of them has put its address here. */
const page = () => localStorage.getItem('test:telegram-login-page');

export const telegramLoginPage = {
  isAvailable: (): boolean => page() !== null,
  open: (state: string): Promise<void> => openWebPage(`${page()}?state=${state}`),
};
