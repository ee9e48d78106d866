/*
 * Follows a reader through the articles: filters, search and saving, the path down to one week of
 * a pregnancy, and a text shown under another interface language. Each journey signs in with a
 * different account and finds its way by the labels on the screen.
 */
import { expect, test } from './ambrel';

test('she searches, narrows, opens and saves an article, and finds it saved again', async ({
  ambrel,
  page,
}) => {
  await ambrel.signIn('tracking@example.com');
  await page.getByRole('tab', { name: 'Articles' }).click();
  await page.getByRole('button', { name: 'Guides' }).click();
  await page.getByRole('button', { name: 'privacy', exact: true }).click();
  // Three words in a row pick out the cards, since short labels such as "Guides" don't match. The
  // title is then read from the first card, so that the journey depends on no particular article.
  const cards = page.getByRole('button', { name: /\w+ \w+ \w+/ });
  const title = (await cards.first().getAttribute('aria-label'))!;
  await page.getByRole('button', { name: 'All' }).last().click();
  await page.getByPlaceholder('Search articles…').fill(title.slice(0, 12));
  await page.getByRole('button', { name: title }).click();

  // Without the exact match, "Save" would also find "Saved", and the check below would prove
  // nothing.
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Saved' })).toBeVisible();
  // The reload empties the page's memory, so the mark has to come from what was stored.
  await page.reload();
  await expect(page.getByRole('button', { name: 'Saved' })).toBeVisible();
});

test('the last week of a pregnancy has its article', async ({ ambrel, page }) => {
  await ambrel.signIn('pregnant@example.com');
  await page.getByRole('tab', { name: 'Articles' }).click();
  await page.getByRole('button', { name: 'Pregnancy', exact: true }).click();
  await page.getByRole('button', { name: '3rd Trimester' }).click();
  await page.getByRole('button', { name: 'Week 40' }).click();
  await expect(page.getByRole('heading', { name: /40/ })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Sources' })).toBeVisible();
});

test('an article that is not written in her language says so', async ({ ambrel, page, service }) => {
  await ambrel.signIn('trying@example.com');
  await service.chooseLanguage('trying@example.com', 'de');
  await ambrel.open('/articles');
  await page
    .getByRole('button', { name: /^How Ambrel/ })
    .first()
    .click();
  await expect(page.getByText('Du siehst die englische Fassung.', { exact: false })).toBeVisible();
});
