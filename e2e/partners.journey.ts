import type { Page } from '@playwright/test';

import { Ambrel, expect, test } from './ambrel';

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first().click();

test('he follows her by her link, as far and as long as she lets him', async ({
  ambrel,
  page,
  service,
  browser,
}) => {
  await ambrel.signIn('tracking@example.com');
  await ambrel.open('/partner-management');
  const code = await page.getByText(/^[A-Z\d]{8}$/).innerText();

  const his = await browser.newPage();
  const him = new Ambrel(his, service);
  const openLatestDay = async () => {
    await him.open('/partner-management');
    await press(his, /^Mia/);
    await his
      .getByRole('button', { name: /, Logged$/ })
      .last()
      .click();
  };
  await him.signIn('paul@example.com');
  await him.open(`/invite/${code}`);
  await press(his, 'Link');
  await expect(his.getByText('Partner linked successfully!')).toBeVisible();
  await openLatestDay();
  await expect(his.getByText('Cycle day', { exact: true })).toBeVisible();

  await page.reload();
  await press(page, /^Paul/);
  await press(page, 'What your partner sees');
  await page.getByLabel('Cycle & period').click();
  await expect(page.getByText('Paul sees: predictions, symptoms, mood, pregnancy')).toBeVisible();
  await openLatestDay();
  await expect(his.getByText(/^(Symptoms|Moods)$/).first()).toBeVisible();
  await expect(his.getByText('Cycle day', { exact: true })).toBeHidden();

  await press(page, 'Back');
  await press(page, 'Unlink partner');
  await press(page, 'Unlink');
  await expect(page.getByText('Link a partner')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Paul/ })).toBeHidden();
  await his.reload();
  await expect(his.getByText('Partner unlinked')).toBeVisible();
  await his.close(); // or it goes on asking the service of the next journey
});
