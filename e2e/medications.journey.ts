import type { Page } from '@playwright/test';

import { expect, test } from './ambrel';

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();

/** Presses the button that saves, and answers with the record as it is stored. */
async function save(page: Page, name: string) {
  const answer = page.waitForResponse(
    (response) =>
      ['POST', 'PATCH'].includes(response.request().method()) &&
      /medications(\/[^/]+)?$/.test(response.url()),
  );
  await press(page, name);
  return (await answer).json();
}

test('she adds a medication of each kind with the schedule that it really has', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  const kinds = [
    ['Contraception', 'Combined pill', { type: 'daily' }],
    ['Medication', 'Antibiotic', { type: 'x_per_day', count: 2 }],
    ['Contraception', 'Ring', { type: 'cycle_based', daysOn: 21, daysOff: 7 }],
    ['Contraception', 'Copper IUD', { type: 'as_needed' }],
    ['Contraception', 'Injection', { type: 'recurring_interval', intervalDays: 84 }],
  ] as const;
  for (const [category, kind, schedule] of kinds) {
    await ambrel.open('/add-medication');
    await page.getByLabel('Name').fill(`My ${kind}`);
    await press(page, category);
    await press(page, kind);
    expect(await save(page, 'Save Medication')).toMatchObject({ name: `My ${kind}`, schedule });
    await page.waitForURL('**/today');
  }
});

test('she writes down a week that she forgot, renames the pill and pauses it', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await ambrel.open('/add-medication');
  await page.getByLabel('Name').fill('Mini');
  await press(page, 'Contraception');
  await press(page, 'Mini pill');
  const { id } = await save(page, 'Save Medication');

  await ambrel.open(`/medication/${id}`);
  await press(page, 'Backfill past intakes');
  await press(page, 'From');
  const sixDaysAgo = await page.evaluate(() => {
    const day = new Date(); // hers, not that of whoever runs the test
    day.setDate(day.getDate() - 6);
    return day.toLocaleDateString('en-CA');
  });
  await page.locator('input[type=date]').fill(sixDaysAgo);
  await press(page, 'Backfill');
  await expect(page.getByText('Added 7 intake records')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Update intake/ })).toHaveCount(7);
  await expect(page.getByText('7-day streak')).toBeVisible();

  await press(page, 'Edit');
  await page.getByLabel('Name').fill('Cerazette');
  await save(page, 'Save Changes');
  await expect(page.getByRole('heading', { name: 'Cerazette' })).toBeVisible();

  await press(page, 'Pause');
  await page.getByRole('dialog').getByRole('button', { name: 'Pause' }).click();
  await page.waitForURL('**/today');
  await ambrel.open('/medications/archive');
  await expect(page.getByRole('button', { name: 'Cerazette' })).toBeVisible();
});

test('she changes from the pill to a copper IUD, and her fertile days are predicted again', async ({
  ambrel,
  page,
}) => {
  await ambrel.signIn('period@example.com');
  await expect(page.getByText('Expected start')).toBeVisible();
  await expect(page.getByText('Fertile window in')).toHaveCount(0);

  await ambrel.open('/contraception');
  await press(page, 'Took pill');
  await expect(page.getByText('Taken ✓')).toBeVisible();

  await press(page, 'Switch method');
  await press(page, 'Copper IUD');
  await press(page, 'Save');
  await expect(page.getByRole('button', { name: /^Copper IUD/ })).toContainText('Since');
  await press(page, 'Combined pill');
  await expect(page.getByText('Archived')).toBeVisible();

  await ambrel.open('/today');
  await expect(page.getByText('Fertile window in')).toBeVisible();
});
