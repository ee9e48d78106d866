/*
 * Takes one account through three languages and counts the page loads that each change costs, then
 * checks that an unsaved note has outlived them all. The language is changed at the service, and
 * the app picks it up when it is next opened.
 */
import { expect, test } from './ambrel';

test('the app turns to Arabic, to German and back, and keeps what she has not saved', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('period@example.com');
  await page.getByRole('button', { name: "Log today's health data" }).click();
  await page.getByRole('button', { name: /^Notes/ }).click();
  await page.getByRole('textbox', { name: 'Notes' }).fill('a heavy head');
  // The note must have reached the storage before the page is loaded anew, or it would be lost
  // with the page.
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('ambrel:log-draft')))
    .toContain('a heavy head');

  for (const { locale, direction, today, loadsExpected } of [
    { locale: 'ar', direction: 'rtl', today: 'اليوم', loadsExpected: 2 }, // hers, and the app's own to turn the layout
    { locale: 'de', direction: 'ltr', today: 'Heute', loadsExpected: 2 },
    { locale: 'en', direction: 'ltr', today: 'Today', loadsExpected: 1 },
  ] as const) {
    await service.chooseLanguage('period@example.com', locale);
    let loads = 0;
    const count = () => (loads += 1);
    page.on('load', count);
    await ambrel.open('/today');
    await expect(page.locator('html')).toHaveAttribute('dir', direction);
    await expect(page.getByRole('tab', { name: today })).toBeVisible();
    // A second load may still be on its way, so the count is read only once the network is quiet.
    // Arabic to German turns the layout and takes 2 loads, German to English keeps it and takes 1.
    await page.waitForLoadState('networkidle');
    expect(loads).toBe(loadsExpected);
    page.off('load', count);
  }

  await ambrel.open('/today');
  await page.getByRole('button', { name: "Log today's health data" }).click();
  await page.getByRole('button', { name: 'Notes, Logged' }).click();
  await expect(page.getByRole('textbox', { name: 'Notes' })).toHaveValue('a heavy head');
});
