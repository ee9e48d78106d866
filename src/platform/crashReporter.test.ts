/*
 * Checks that nothing starts before consent, and that the filter given to the library keeps only
 * the reporter's own breadcrumbs.
 */
import * as Sentry from '@sentry/react-native';

import * as buildSettings from './buildSettings';
import { crashReporter } from './crashReporter';

it('reports only with her consent, and then no request and no line of the console', () => {
  // Without an address `allowReports` returns early, and `init` would never be called.
  jest.replaceProperty(buildSettings, 'CRASH_REPORT_DSN', 'https://key@reports.example/1');
  const init = jest.spyOn(Sentry, 'init');
  crashReporter.setUser('mia');
  crashReporter.allowReports(false);
  expect(init).not.toHaveBeenCalled();

  crashReporter.allowReports(true);
  const { beforeBreadcrumb, ...options } = init.mock.calls[0]![0];
  expect(options).not.toHaveProperty('tracesSampleRate');
  for (const category of ['xhr', 'fetch', 'console', 'navigation']) {
    expect(beforeBreadcrumb!({ category, message: '/articles?search=miscarriage' }, {})).toBeNull();
  }

  const addBreadcrumb = jest.spyOn(Sentry, 'addBreadcrumb');
  crashReporter.addBreadcrumb({ category: 'auth', message: 'login', level: 'info' });
  // The filter goes by the hint, not the category, so the recorded call is fed back with both its
  // arguments.
  const [breadcrumb, hint] = addBreadcrumb.mock.calls[0]!;
  expect(beforeBreadcrumb!(breadcrumb, hint)).toBe(breadcrumb);
});
