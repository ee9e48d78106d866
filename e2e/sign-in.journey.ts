/*
 * Takes a browser through the ways into an account: registering by invite, resetting a password, a
 * Google identity and a Telegram login link. The `service` fixture plays the other side of these
 * flows: it hands out the invite code and the Google token, gives back the mailed codes and lists
 * the requests it has answered. Each test waits for the address the app moves to, an onboarding
 * page for newcomers and /today after a plain login.
 */
import { signatureOf } from '../service/accounts/telegram';
import { expect, test } from './ambrel';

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

  await page.keyboard.press('Tab'); // the form around the fields is no stop
  await expect(page.getByLabel('Display name')).toBeFocused();
  await page.getByLabel('Display name').fill(' Ada ');
  await page.getByLabel('Email').fill(NEW);
  await page.getByLabel('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'Create account' }).click();

  await expect(page.getByText('Verify your email')).toBeVisible();
  await page.getByRole('button', { name: 'Resend code' }).click();
  await expect(page.getByText('A new code has been sent.')).toBeVisible();
  // Read only after the notice above, so that the code isn't fetched before the second mail has
  // been asked for.
  await page.getByLabel('Verification code').fill(await service.mailedCode(NEW));
  await page.getByRole('button', { name: 'Verify', exact: true }).click();

  await page.waitForURL('**/language');
  // Showing the code proves little, so the service's own list must hold a call that redeemed it.
  // The body is compared whole, while fields not named here are ignored.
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

  // Three characters and five: one press must bring up both messages, not just the first.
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
  // An init script runs before the page's own scripts, so it has to be registered before `open`
  // for the app to find the token.
  await page.addInitScript((token) => localStorage.setItem('test:google-identity', token), identity);
  await ambrel.open();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.waitForURL('**/gender');
});

test('she signs in with Telegram once she has seen whose login it is', async ({ ambrel, page }) => {
  await ambrel.open(`/auth/telegram?${telegramLogin()}`);
  await expect(page.getByText('Hi, Ada!')).toBeVisible();
  await page.getByRole('button', { name: 'Continue with Telegram' }).click();
  await page.waitForURL('**/language');
});

/** What Telegram's login widget sends to the app. */
function telegramLogin(): URLSearchParams {
  // `auth_date` counts whole seconds where `Date.now()` counts milliseconds: 5,999 ms becomes 5.
  const login = { id: 42, first_name: 'Ada', auth_date: Math.floor(Date.now() / 1000) };
  // The hash is made by the service's own function over the very fields that are sent, so a field
  // added to `login` is signed too. The cast quiets the compiler about the numbers, which
  // URLSearchParams turns into text.
  return new URLSearchParams({ ...login, hash: signatureOf(login, 'shared with the bot') } as never);
}
