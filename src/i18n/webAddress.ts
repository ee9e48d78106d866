import { WEB_ORIGIN } from '@/platform/buildSettings';

/** The catalogs name the product's web site by its usual address. This build may be made for another. */
export const withWebAddress = (text: string, origin = WEB_ORIGIN) =>
  text.replace('https://ambrel.example', () => origin);
