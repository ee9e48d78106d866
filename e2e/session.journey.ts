import type { Page } from '@playwright/test';

import { expect, test } from './ambrel';

const HER_DAY = 'Cycle Day 12 · Ovulation';
const loginButton = (page: Page) => page.getByRole('button', { name: 'Log in' });

test('she signs in, sees her cycle day and is still signed in after a restart, but not in a new installation', async ({
  ambrel,
  page,
}) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText(HER_DAY)).toBeVisible();
  await expect(page.getByText(/Started .+ \| Avg. 28 days/)).toBeVisible();

  await ambrel.open();
  await expect(page.getByText(HER_DAY)).toBeVisible();

  await page.evaluate(() => localStorage.removeItem('ambrel_installed')); // some phones keep the token of a removed app
  await ambrel.open();
  await expect(loginButton(page)).toBeVisible();
});

test('a wrong password keeps her on the sign-in, with what she typed', async ({ ambrel, page }) => {
  await ambrel.open();
  await ambrel.fillLogin('tracking@example.com', 'not it');

  await expect(loginButton(page)).toBeEnabled();
  await expect(page.getByLabel('Email')).toHaveValue('tracking@example.com');
  await expect(page).toHaveURL(/login/);
});

test('"Log out" counts at the press, whatever becomes of the app then', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await page.getByRole('tab', { name: 'Settings' }).click();
  await ambrel.hold('/preferences');
  await page.getByLabel('Biorhythms').click();
  await page.getByRole('button', { name: 'Log out', exact: true }).click();
  await expect(loginButton(page)).toBeVisible({ timeout: 3000 }); // the service has 10 seconds to answer
  await page.goBack();
  await expect(loginButton(page)).toBeVisible();

  await ambrel.open();
  await expect(loginButton(page)).toBeVisible();
});

test('what she has just changed is stored before the next person signs in', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('tracking@example.com');
  await page.getByRole('tab', { name: 'Settings' }).click();
  await service.forgetRequests();
  const store = await ambrel.hold('/preferences');
  await page.getByLabel('Biorhythms').click();
  await page.getByRole('button', { name: 'Log out', exact: true }).click();
  await ambrel.fillLogin('fresh@example.com');
  store();
  await page.waitForURL('**/today');

  const calls = async () =>
    (await service.requests())
      .filter(({ method }) => method !== 'GET')
      .map(({ path }) => path)
      .filter((path) => /preferences|auth.log/.test(path));
  await expect.poll(calls).toEqual(['/preferences', '/auth/logout', '/auth/login']);
  await expect(page.getByText('Hello, Noor')).toBeVisible();
});

test('a session that the service refuses ends on the login screen, while she uses the app', async ({
  ambrel,
  page,
  service,
}) => {
  await page.clock.install();
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText(HER_DAY)).toBeVisible();

  await service.endSessions('tracking@example.com', { revoke: true });
  await page.clock.fastForward('00:31'); // by then the app has asked for something
  await expect(loginButton(page)).toBeVisible();
});

test('an access token that has run out is renewed without her noticing', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText(HER_DAY)).toBeVisible();

  await service.endSessions('tracking@example.com', { expire: true });
  await ambrel.open();
  await expect(page.getByText(HER_DAY)).toBeVisible();
});

test('while the service is away she stays signed in, and is back to normal when it is', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText(HER_DAY)).toBeVisible();

  await service.fail({ method: 'POST', path: '/auth/refresh', status: 503 });
  await ambrel.open();
  await expect(page.getByText(HER_DAY)).toBeVisible();
  await expect(page).toHaveURL(/today/);
});

test('a refusal of the old token does not end the session that replaced it', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('tracking@example.com');
  await ambrel.open();
  await expect(page.getByText(HER_DAY)).toBeVisible();

  const renewed = await page.evaluate(() => localStorage.getItem('secure:ambrel_refresh_token'));
  await service.fail({ method: 'POST', path: '/auth/refresh', status: 401 });
  const answer = await ambrel.hold('/auth/refresh');
  const refusal = page.waitForRequest('**/auth/refresh');
  await page.evaluate(() => localStorage.setItem('secure:ambrel_refresh_token', 'the old one'));
  await ambrel.open();
  await refusal;
  await page.evaluate((token) => localStorage.setItem('secure:ambrel_refresh_token', token!), renewed);
  answer();

  await expect(page.getByText(HER_DAY)).toBeVisible();
});

test('another account on the same phone sees nothing of the first', async ({ ambrel, page, service }) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText(HER_DAY)).toBeVisible();
  await page.evaluate(() => {
    localStorage.setItem('ambrel_widget_data', '{"cycleDay":12}');
    localStorage.setItem('health_last_sync_at', '1');
  });

  await service.endSessions('tracking@example.com', { revoke: true });
  await ambrel.open();
  await expect(loginButton(page)).toBeVisible();
  const left = await page.evaluate(() => Object.keys(localStorage));
  expect(left).not.toContain('ambrel_widget_data');
  expect(left).not.toContain('health_last_sync_at');
  expect(left).not.toContain('ambrel_cached_user');

  await service.fail({ method: 'GET', path: '/cycles/current', delayMs: 1500 });
  await ambrel.fillLogin('fresh@example.com');
  await page.waitForURL('**/today');
  await expect(page.getByText(/Cycle Day/)).toHaveCount(0);
});

test('who has not finished onboarding is sent there, and nothing of the signed-in area starts yet', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.open();
  await ambrel.fillLogin('new@example.com');
  await page.waitForURL('**/language');

  await ambrel.open('/notifications');
  await page.waitForURL('**/language');
  const asked = (await service.requests()).map(({ path }) => path);
  expect(asked).not.toContain('/notifications/unread-count');
  expect(asked).not.toContain('/app/config');
});

test('she is told when the connection goes and when it is back', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await page.context().setOffline(true);
  await expect(page.getByText('No internet connection')).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByText('Back online')).toBeVisible();
});
