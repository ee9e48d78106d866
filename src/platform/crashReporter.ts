import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';

import { CRASH_REPORT_DSN } from './buildSettings';
import type { Breadcrumb, ErrorContext } from './crashReports';

export const crashReporter = {
  start(): void {
    Sentry.init({
      dsn: CRASH_REPORT_DSN,
      enabled: CRASH_REPORT_DSN !== '',
      sendDefaultPii: false,
      tracesSampleRate: 0.1,
    });
  },
  wrap: <Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props> =>
    Sentry.wrap(Root),
  setUser: (id: string | null): void => Sentry.setUser(id === null ? null : { id }),
  addBreadcrumb: (breadcrumb: Breadcrumb): void => Sentry.addBreadcrumb(breadcrumb),
  captureError: (error: unknown, { tags, extra }: ErrorContext = {}): void => {
    Sentry.captureException(error, { level: 'error', tags, extra });
  },
  trace: <Result>(name: string, op: string, run: () => Promise<Result>): Promise<Result> =>
    Sentry.startSpan({ name, op }, run),
};
