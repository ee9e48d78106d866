import { expect, test } from './ambrel';

const HER_DAY = 'Cycle Day 12 · Ovulation';

test('with the app lock on, nothing shows before she has passed', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await page.evaluate(() => localStorage.setItem('secure:ambrel_app_lock_enabled', 'true'));

  // in the browser a yes-or-no question stands in for the finger
  const questions: string[] = [];
  let isHer = false;
  page.on('dialog', (dialog) => {
    questions.push(dialog.message());
    void (isHer ? dialog.accept() : dialog.dismiss());
  });

  await ambrel.open();
  await expect(page.getByText('App is locked')).toBeVisible();
  await expect(page.getByText(HER_DAY)).toHaveCount(0);

  isHer = true;
  await page.getByRole('button', { name: 'Unlock' }).click();
  await expect(page.getByText(HER_DAY)).toBeVisible();

  isHer = false;
  await ambrel.leaveAndReturn();
  await expect(page.getByText('App is locked')).toBeVisible();
  expect(questions).toEqual(Array(3).fill('Unlock Ambrel'));
});
