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
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'Trends' })).toHaveAttribute('aria-selected', 'true');
});

test('the month and the charts stay in their place while the answers arrive one by one', async ({
  ambrel,
  page,
  service,
}) => {
  await page.addInitScript(() => {
    Object.assign(window, { moved: 0 });
    new PerformanceObserver((list) => {
      for (const shift of list.getEntries()) window.moved += (shift as unknown as { value: number }).value;
    }).observe({ type: 'layout-shift', buffered: true });
  });
  await ambrel.signIn('tracking@example.com');

  // the second time the phone remembers that there are partners
  for (let visit = 1; visit <= 2; visit++) {
    await service.fail({ method: 'GET', path: '/partners', delayMs: 1500 });
    await ambrel.open('/calendar');
    await expect(page.getByRole('button', { name: 'Tom' })).toBeVisible();
    expect(await page.evaluate(() => window.moved)).toBeLessThan(0.02);
  }

  await service.fail({ method: 'GET', path: '/calendar', delayMs: 1500 });
  await ambrel.open('/trends');
  await expect(page.getByRole('img', { name: /^Basal body temperature/ })).toBeVisible();
  await page.waitForTimeout(500); // the cards below it have entered
  expect(await page.evaluate(() => window.moved)).toBeLessThan(0.02);
});

declare global {
  interface Window {
    /** The browser's own sum of how much of the page has moved, and how far. */
    moved: number;
  }
}
