import { expect, test } from './ambrel';

test('she signs in, sees her cycle day and is still signed in after a restart', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText('Cycle Day 12 · Ovulation')).toBeVisible();
  await expect(page.getByText(/Started .+ \| Avg. 28 days/)).toBeVisible();

  await ambrel.open();
  await expect(page.getByText('Cycle Day 12 · Ovulation')).toBeVisible();
});

test('a wrong password keeps her on the sign-in, with what she typed', async ({ ambrel, page }) => {
  await ambrel.open();
  await ambrel.fillLogin('tracking@example.com', 'not it');

  await expect(page.getByRole('button', { name: 'Log in' })).toBeEnabled();
  await expect(page.getByLabel('Email')).toHaveValue('tracking@example.com');
  await expect(page).toHaveURL(/login/);
});

test('after signing out she is signed out, also after a restart', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();

  await ambrel.open();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
});

test('another account on the same phone sees nothing of the first', async ({ ambrel, page, service }) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText('Cycle Day 12 · Ovulation')).toBeVisible();

  await service.endSessions('tracking@example.com', { revoke: true });
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('tab', { name: 'Today' }).click();
  await ambrel.open();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();

  await service.fail({ method: 'GET', path: '/cycles/current', delayMs: 1500 });
  await ambrel.fillLogin('fresh@example.com');
  await page.waitForURL('**/today');
  await expect(page.getByText(/Cycle Day/)).toHaveCount(0);
});
