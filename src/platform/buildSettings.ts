// Fixed when the app is built. The names are written out because the bundler puts the values in their place.

/** The origin of the Ambrel service. The browser build is served by the service itself and asks where it came from. */
export const SERVICE_ORIGIN = process.env.EXPO_PUBLIC_SERVICE_ORIGIN || ownOrigin();

/** The origin of the public picture storage; the local service has one of its own. */
export const STORAGE_ORIGIN = process.env.EXPO_PUBLIC_STORAGE_ORIGIN || SERVICE_ORIGIN;

/** The product's web site, for the links that she shares. */
export const WEB_ORIGIN = process.env.EXPO_PUBLIC_WEB_ORIGIN || 'https://ambrel.example';

/** Where a link to our Telegram bot leads without the Telegram app. */
export const TELEGRAM_WEB_ORIGIN = process.env.EXPO_PUBLIC_TELEGRAM_WEB_ORIGIN || 'https://t.me';

/** The names that Google knows this app by. Without any there is no signing in with Google. */
export const GOOGLE_WEB_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || '';
export const GOOGLE_IOS_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || '';

/** Where crash reports go. Without it nothing is reported. */
export const CRASH_REPORT_DSN = process.env.EXPO_PUBLIC_CRASH_REPORT_DSN || '';

/** The project under which this build receives pushes. Without it none arrive. */
export const PUSH_PROJECT_ID = process.env.EXPO_PUBLIC_PUSH_PROJECT_ID || '';

function ownOrigin(): string {
  return globalThis.location?.origin ?? 'http://localhost:4100';
}
