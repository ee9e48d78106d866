/*
 * Checks what the Trends tab remembers over a reload: a chart switched off by its owner, and the
 * woman whose trends a partner chose last.
 */
import { expect, test } from './ambrel';

test('a chart that she has hidden stays hidden after a restart', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await page.getByRole('tab', { name: 'Trends' }).click();
  const symptoms = page.getByRole('heading', { name: 'Most-logged symptoms' });
  await expect(symptoms).toBeVisible();
  await page.getByRole('switch', { name: 'Symptoms' }).click();
  await expect(symptoms).toBeHidden();

  await page.reload();
  // Another chart has to be there first, as the hidden one would also be missing from a page still
  // loading.
  await expect(page.getByRole('heading', { name: 'Mood & weight' })).toBeVisible();
  await expect(symptoms).toBeHidden();
  await expect(page.getByRole('switch', { name: 'Symptoms' })).not.toBeChecked();
});

test('a man sees the trends of the woman that he looked at last', async ({ ambrel, page }) => {
  await ambrel.signIn('partner@example.com');
  await page.getByRole('tab', { name: 'Trends' }).click();
  await expect(page.getByText('Breast tenderness')).toBeVisible();
  await page.getByRole('button', { name: 'Ana' }).click();
  await expect(page.getByText('Lower back pain')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Lower back pain')).toBeVisible();
  // Tenderness belongs to the view he saw first, so its absence shows that the tab didn't fall
  // back to it.
  await expect(page.getByText('Breast tenderness')).toBeHidden();
  // He gets no switches to hide charts with.
  await expect(page.getByRole('switch')).toHaveCount(0);
});
