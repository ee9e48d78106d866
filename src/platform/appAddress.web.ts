/** A browser never tells that an app is missing, so only web pages are opened. */
export const APP_ADDRESS = /^https?:\/\//i;
