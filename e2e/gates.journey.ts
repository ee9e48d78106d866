/*
 * Checks what may stand between her and the app: updates, maintenance, a new privacy policy and
 * the code of a sign-in elsewhere. Nearly all of it starts with a state that is set at the service
 * before she signs in, so that the app meets it on its first load. The journeys then check that
 * the notice appears, what stays in reach beside it, and whether it keeps away once she has dealt
 * with it.
 */
import { expect, test } from './ambrel';

/**
 * Stands on the first screen of the tracking account, so seeing it shows that the app itself has
 * loaded.
 */
const HER_DAY = 'Cycle Day 12 · Ovulation';

test('a required update is offered at every turn, and every tab stays in reach', async ({
  ambrel,
  page,
  service,
}) => {
  await service.setState({ updateStatus: 'update_required' });
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText('Update required')).toBeVisible();

  await page.getByRole('tab', { name: 'Settings' }).click();
  await expect(page.getByRole('button', { name: 'Log out', exact: true })).toBeVisible();
  await expect(page.getByText(/A required update is available/)).toBeVisible();

  // The wait begins before the click, or the request could go out unheard. It listens to the whole
  // context and not just to this page, so it also hears a link that opens a new tab.
  const opened = page
    .context()
    .waitForEvent('request', (request) => request.url().includes('ambrel.example'));
  await page.getByRole('link', { name: 'Update' }).click();
  await opened;
});

test('a recommended update that she puts off stays away', async ({ ambrel, page, service }) => {
  await service.setState({ updateStatus: 'update_recommended' });
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText('A new version is available')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).click();

  await ambrel.open();
  // Her day is awaited first, as a page that is still empty would also show no notice.
  await expect(page.getByText(HER_DAY)).toBeVisible();
  await expect(page.getByText('A new version is available')).toHaveCount(0);
});

test('during maintenance a change fails at once, and she can sign out', async ({ ambrel, page, service }) => {
  await service.setState({ maintenanceMode: true });
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText("We're updating. Some features may be unavailable.").first()).toBeVisible(); // the next is for a screen reader
  await page.getByRole('button', { name: "Log today's health data" }).click();
  await page.getByRole('button', { name: 'Save daily log' }).click();
  // The button can be pressed again and the log is still open, so the change was refused and isn't
  // left waiting. The service's list must hold no PUT either.
  await expect(page.getByRole('button', { name: 'Save daily log' })).toBeEnabled();
  await expect(page).toHaveURL(/log/);
  const saved = (await service.requests()).filter(({ method }) => method === 'PUT');
  expect(saved).toEqual([]);

  await page.goBack();
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  const asked = async () => (await service.requests()).map(({ path }) => path);
  // The login screen may show before the call has arrived, hence the repeated look at the list.
  await expect.poll(asked).toContain('/auth/logout');
});

test('during maintenance she can read, and a new privacy policy waits for its end', async ({
  ambrel,
  page,
  service,
}) => {
  // The clock has to be replaced before the app loads, so that the timers it starts can be moved
  // on by hand.
  await page.clock.install();
  await service.setState({ maintenanceMode: true, consentVersion: '2' });
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText("We're updating. Some features may be unavailable.").first()).toBeVisible();
  await expect(page.getByText(HER_DAY)).toBeVisible();
  await page.getByRole('tab', { name: 'Settings' }).click(); // nothing lies over the app

  await service.setState({ maintenanceMode: false });
  // Jumps ahead by 31 seconds and fires the timers that fall due, so that the app learns of the
  // end of maintenance without a reload.
  await page.clock.fastForward('00:31');
  await expect(page.getByRole('button', { name: 'I Accept' })).toBeVisible();
});

test('a new privacy policy covers the app until she has accepted it', async ({ ambrel, page, service }) => {
  await service.setState({ consentVersion: '2' });
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText('Version 2')).toBeVisible();

  await page.getByRole('button', { name: 'I Accept' }).click();
  await expect(page.getByText('Privacy Policy Update')).toHaveCount(0);
  await ambrel.open();
  await expect(page.getByText(HER_DAY)).toBeVisible();
  await expect(page.getByText('Privacy Policy Update')).toHaveCount(0);
});

test('the code of a sign-in on the web is shown, and the newest one counts', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText(HER_DAY)).toBeVisible();
  // Plays the part of an incoming push message by an event on the window, which carries the
  // message as its detail.
  const receive = (data: object) =>
    page.evaluate((detail) => void window.dispatchEvent(new CustomEvent('push', { detail })), data);

  await receive({ type: 'login_code', code: '482913' });
  // Here the code is a number and not a string. The message after it must still get through.
  await receive({ type: 'login_code', code: 17 });
  await receive({ type: 'login_code', code: '550127' });
  await expect(page.getByText('550127')).toBeVisible();
  await page.getByRole('button', { name: 'Close' }).last().click();
  await expect(page.getByText('550127')).toHaveCount(0);
});
