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
