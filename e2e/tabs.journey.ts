/*
 * Checks the tab bar and how the tabs load: which tabs stand there and in what order, how far the
 * page shifts while answers trickle in, and what is fetched again on return to the app. The tests
 * steer the network with page routes and the time with the page's clock, then read the result from
 * the page, from its requests or from the service's list.
 */
import { expect, test } from './ambrel';

test('without articles the log has their place, and opens over the tab that is shown', async ({
  ambrel,
  page,
  service,
}) => {
  await service.setState({ features: { ARTICLES: false } });
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByRole('tab', { name: 'Log' })).toBeVisible();
  expect(await page.getByRole('tab').allInnerTexts()).toEqual(
    ['Today', 'Trends', 'Calendar', 'Log', 'Settings'].map((name) => expect.stringContaining(name)),
  );

  await page.getByRole('tab', { name: 'Trends' }).click();
  await page.getByRole('tab', { name: 'Log' }).click();
  await page.waitForURL('**/log');
  // The log was opened over Trends, so going back has to uncover Trends and not Today.
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Trends' })).toHaveAttribute('aria-selected', 'true');
});

test('what is known shows at once, and nothing moves while the rest arrives late and out of order', async ({
  ambrel,
  page,
}) => {
  test.slow(); // as is the line
  await page.addInitScript(() => {
    Object.assign(window, { moved: 0 });
    // `buffered` also delivers shifts from before the observer was set up. The script runs again
    // with each document, so the sum starts at 0 after each full load.
    new PerformanceObserver((list) => {
      for (const shift of list.getEntries()) window.moved += (shift as unknown as { value: number }).value;
    }).observe({ type: 'layout-shift', buffered: true });
  });
  await ambrel.signIn('period@example.com'); // who is asked about it above all else
  let asked = 0;
  await page.route('**/api/v1/**', async (route) => {
    asked += 1;
    // The count rises first, so the waits run 300, 900, 0, 600, 1500 ms and then repeat: the third
    // call overtakes the second.
    await new Promise((resolve) => setTimeout(resolve, [1500, 300, 900, 0, 600][asked % 5]));
    await route.continue();
  });

  // the second time the phone knows how high everything was
  for (const limit of [0.1, 0.03]) {
    for (const tab of ['today', 'activity', 'trends', 'calendar']) {
      await ambrel.open(`/${tab}`);
      await page.waitForLoadState('networkidle');
      expect(await page.evaluate(() => window.moved), tab).toBeLessThan(limit);
    }
  }

  // one chart that never comes
  await page.route('**/api/v1/cycles', () => {});
  // The handler just registered is tried before the delaying one and neither answers nor passes
  // the call on, so it stays pending. The other chart and the switch must show all the same.
  await ambrel.open('/trends');
  await expect(page.getByRole('img', { name: /^Basal body temperature/ })).toBeVisible();
  await expect(page.getByRole('switch', { name: 'Cycle length' })).toBeVisible();
  await expect(page.getByRole('img', { name: /^Cycle length/ })).toBeHidden();
});

test('back in the app, what she sees is fetched, and another tab once she goes there', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('tracking@example.com');
  const openTab = (name: string) => page.getByRole('tab', { name }).click();
  await openTab('Trends');
  await expect(page.getByRole('img', { name: /^Cycle length/ })).toBeVisible();
  await openTab('Settings');
  await expect(page.getByText('Mia').last()).toBeVisible();

  const answered = async () => (await service.requests()).map(({ path }) => path);
  for (const path of ['/notifications/unread-count', '/daily-logs'])
    await expect.poll(answered).toContain(path); // what is still being read isn't asked for again

  await page.clock.setSystemTime(Date.now() + 10 * 60_000);
  const asked: string[] = []; // in the browser: the service notes a call only once it has answered
  // Listening starts only now, so `asked` leaves out the calls of the first visit. Unlike the
  // service's paths, these carry the /api/v1 prefix.
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  await ambrel.leaveAndReturn();
  await expect.poll(() => asked).toContain('/api/v1/notifications/unread-count');
  // Absence is checked after the poll: on a list still empty it would pass at once.
  expect(asked).not.toContain('/api/v1/daily-logs');

  await openTab('Trends');
  await expect.poll(() => asked).toContain('/api/v1/daily-logs');
});

declare global {
  interface Window {
    /** The browser's own sum of how much of the page has moved, and how far. */
    moved: number;
  }
}
