/*
 * Writes breadcrumbs and errors straight to the console. Consent and user have no effect here, and
 * the root component comes back as it was.
 */
import type { ComponentType } from 'react';

import type { Breadcrumb, ErrorContext } from './crashReports';

/** In the browser the developer's console is the report. */
export const crashReporter = {
  allowReports(_isAllowed: boolean): void {},
  wrap: <Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props> => Root,
  setUser(_id: string | null): void {},
  // The level is dropped, so a warning looks like any other line.
  addBreadcrumb: ({ category, message, data }: Breadcrumb): void =>
    console.debug(`[${category}] ${message}`, data ?? ''),
  captureError: (error: unknown, context: ErrorContext = {}): void => console.error(error, context),
};
