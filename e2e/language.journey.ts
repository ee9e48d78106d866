import { expect, test } from './ambrel';

test('the app turns to Arabic and back once each, and keeps what she has not saved', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('period@example.com');
  await page.getByRole('button', { name: "Log today's health data" }).click();
  await page.getByRole('button', { name: /^Notes/ }).click();
  await page.getByLabel('Notes').fill('a heavy head');
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('ambrel:log-draft')))
    .toContain('a heavy head');

  for (const [locale, direction] of [
    ['ar', 'rtl'],
    ['en', 'ltr'],
  ] as const) {
    await service.chooseLanguage('period@example.com', locale);
    let loads = 0;
    const count = () => (loads += 1);
    page.on('load', count);
    await ambrel.open('/today');
    await expect(page.locator('html')).toHaveAttribute('dir', direction);
    await page.waitForLoadState('networkidle');
    expect(loads).toBe(2); // hers and the app's own
    page.off('load', count);
  }

  await ambrel.open('/today');
  await page.getByRole('button', { name: "Log today's health data" }).click();
  await page.getByRole('button', { name: 'Notes, Logged' }).click();
  await expect(page.getByLabel('Notes')).toHaveValue('a heavy head');
});
