/*
 * Exercises the exchange of health data in both directions, with the browser's local storage in
 * place of a phone's store. Steps put there beforehand must reach the service after sign-in, and a
 * period that she logs must be written back once she has chosen to export it.
 */
import type { Page } from '@playwright/test';

import type { HealthStoreContent } from '../src/platform/healthStore.web';
import { expect, test } from './ambrel';

/** Gives the browser the health data of a phone, once. */
const fillHealthStore = (page: Page, content: Partial<HealthStoreContent>) =>
  page.addInitScript((text) => {
    // This script runs on every page load. Without the check, a later load would put the first
    // content back and wipe out what the app has written since.
    if (!localStorage.getItem('health-store')) localStorage.setItem('health-store', text);
  }, JSON.stringify(content));

const written = (page: Page): Promise<unknown[]> =>
  page.evaluate(() => JSON.parse(localStorage.getItem('health-store') ?? '{}').written ?? []);

test('what her watch has measured comes in, and her period goes out once she says so', async ({
  ambrel,
  page,
  service,
}) => {
  const startTime = new Date().toISOString();
  await fillHealthStore(page, {
    granted: ['Steps', 'MenstruationFlow'],
    records: { Steps: [{ startTime, count: 4000 }] },
  });
  await ambrel.signIn('tracking@example.com');
  // Until the sync has been sent there is no such request and the result is undefined, so the poll
  // asks again.
  await expect
    .poll(async () => (await service.requests()).find(({ path }) => path === '/health-sync/sync')?.body)
    .toMatchObject({ samples: [{ type: 'STEPS', value: 4000 }] });

  await ambrel.open('/health-sync-settings');
  await expect(page.getByText(/^Last sync/)).toHaveCount(1);
  const flow = page.getByRole('radiogroup', { name: 'Menstrual flow' });
  await flow.getByRole('radio', { name: 'Export' }).click();
  await expect(flow.getByRole('radio', { name: 'Export' })).toBeChecked();

  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: "Log today's health data" }).click();
  await page.getByRole('button', { name: 'Bleeding' }).click();
  await page.getByRole('button', { name: 'Heavy' }).click();
  await page.getByRole('button', { name: 'Save daily log' }).click();
  await page.getByRole('button', { name: 'My period started' }).click();
  // "Heavy" is written as flow 3. The lists must also be equally long, so a second record would
  // fail the journey.
  await expect.poll(() => written(page)).toMatchObject([{ recordType: 'MenstruationFlow', flow: 3 }]);
});
