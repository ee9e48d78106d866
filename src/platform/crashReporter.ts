import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';

import { CRASH_REPORT_DSN } from './buildSettings';
import type { Breadcrumb, ErrorContext } from './crashReports';

let userId: string | null = null;
let isReporting = false;

export const crashReporter = {
  /** Nothing is recorded or sent before she has consented, nor after her session has ended. */
  allowReports(isAllowed: boolean): void {
    if (isAllowed === isReporting || !CRASH_REPORT_DSN) return;
    isReporting = isAllowed;
    if (isAllowed) start();
    else void Sentry.close();
  },
  wrap: <Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props> =>
    Sentry.wrap(Root),
  setUser(id: string | null): void {
    userId = id;
    Sentry.setUser(id === null ? null : { id });
  },
  addBreadcrumb: (breadcrumb: Breadcrumb): void => Sentry.addBreadcrumb(breadcrumb, { isOurs: true }),
  captureError: (error: unknown, { level = 'error', tags, extra }: ErrorContext = {}): void => {
    Sentry.captureException(error, { level, tags, extra });
  },
};

/**
 * A report says where the app broke and what it noted itself. The library would add every request with its address, and
 * with it what she searched for, and every line of the console. Traces are off for the same reason.
 */
function start(): void {
  Sentry.init({
    dsn: CRASH_REPORT_DSN,
    sendDefaultPii: false,
    enableAutoSessionTracking: false,
    enableCaptureFailedRequests: false,
    beforeBreadcrumb: (breadcrumb, hint) => (hint?.isOurs ? breadcrumb : null),
  });
  Sentry.setUser(userId === null ? null : { id: userId }); // known since before the start
}
