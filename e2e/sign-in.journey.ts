import { createHash, createHmac } from 'node:crypto';

import { expect, test, type Ambrel } from './ambrel';

const NEW = 'ada@example.com';
const PASSWORD = 'a long password';

test('she registers by a partner’s invite, confirms her address and goes on to onboarding', async ({
  ambrel,
  page,
  service,
}) => {
  const invite = await service.inviteCode('tracking@example.com');
  await ambrel.open(`/register?invite=${invite}`);
  await expect(page.getByText(`Invite code: ${invite}`)).toBeVisible();

  await page.getByLabel('Display name').fill(' Ada ');
  await page.getByLabel('Email').fill(NEW);
  await page.getByLabel('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'Create account' }).click();

  await expect(page.getByText('Verify your email')).toBeVisible();
  await page.getByRole('button', { name: 'Resend code' }).click();
  await expect(page.getByText('A new code has been sent.')).toBeVisible();
  await page.getByLabel('Verification code').fill(await service.mailedCode(NEW));
  await page.getByRole('button', { name: 'Verify', exact: true }).click();

  await page.waitForURL('**/language');
  expect(await service.requests()).toContainEqual(
    expect.objectContaining({ path: '/partners/accept-invite', body: { code: invite }, status: 200 }),
  );
});

test('she sets a new password by mail and logs in with it', async ({ ambrel, page, service }) => {
  const email = 'tracking@example.com';
  await ambrel.open();
  await page.getByRole('button', { name: 'Forgot Password?' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByRole('button', { name: 'Send code' }).click();
  await expect(page.getByText('A reset code has been sent to your email.')).toBeVisible();

  await page.getByLabel('Reset code').fill('123');
  await page.getByLabel('New password').fill('short');
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await expect(page.getByText('Must be exactly 6 characters')).toBeVisible();
  await expect(page.getByText('Must be at least 8 characters')).toBeVisible();

  await page.getByLabel('Reset code').fill(await service.mailedCode(email));
  await page.getByLabel('New password').fill(PASSWORD);
  await page.getByRole('button', { name: 'Reset Password' }).click();

  await page.waitForURL('**/login');
  await ambrel.fillLogin(email, PASSWORD);
  await page.waitForURL('**/today');
});

test('a new user from Google goes on to onboarding', async ({ ambrel, page, service }) => {
  const identity = await service.identityToken({ sub: 'g-1', email: NEW, email_verified: true });
  await page.addInitScript((token) => localStorage.setItem('test:google-identity', token), identity);
  await ambrel.open();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.waitForURL('**/gender');
});

test.describe('a link from Telegram', () => {
  test('signs her in, and she adds an address', async ({ ambrel, page }) => {
    await ambrel.open(telegramLink());
    await page.waitForURL('**/language');

    await ambrel.open('/telegram-complete?telegramId=42&firstName=Ada');
    await expect(page.getByText('Hi, Ada!')).toBeVisible();
    await page.getByLabel('Email (optional)').fill(NEW);
    await page.getByLabel('Password').fill(PASSWORD);
    await page.getByRole('button', { name: 'Create account' }).click();
    await agreeToReplace(ambrel);
    await page.waitForURL('**/language');
  });

  test('that opens the app asks before it takes the place of who is signed in', async ({ ambrel, page }) => {
    await ambrel.signIn('tracking@example.com');
    await ambrel.open(telegramLink());
    await page.getByRole('button', { name: 'Cancel' }).click();
    await expect(page.getByText('Cycle Day 12 · Ovulation')).toBeVisible();

    await ambrel.open(telegramLink());
    await agreeToReplace(ambrel);
    await page.waitForURL('**/language');
  });

  test('that Telegram has not signed is refused', async ({ ambrel, page }) => {
    await ambrel.open(`${telegramLink()}0`);
    await expect(page.getByText('This Telegram login is not valid')).toBeVisible();
    await page.getByRole('button', { name: 'Go to login' }).click();
    await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  });
});

/** Her yes stands above "Cancel". */
const agreeToReplace = ({ page }: Ambrel) => page.getByRole('dialog').getByRole('button').nth(-2).click();

/** As Telegram's login widget would send her to the app. */
function telegramLink(): string {
  const fields = { auth_date: String(Math.floor(Date.now() / 1000)), first_name: 'Ada', id: '42' };
  const signed = Object.entries(fields).map(([name, value]) => `${name}=${value}`);
  const key = createHash('sha256').update('shared with the bot').digest();
  const hash = createHmac('sha256', key).update(signed.join('\n')).digest('hex');
  return `/auth/telegram?${new URLSearchParams({ ...fields, hash })}`;
}
