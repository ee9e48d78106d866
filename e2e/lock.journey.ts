/*
 * Tests the app lock: that it hides her data, keeps what she was typing and holds back a
 * notification until she has passed. The lock is switched on through the browser's storage and
 * takes effect when the app is next opened. From then on a shared object decides how its questions
 * are answered, and the journeys turn it between refusal and consent.
 */
import type { Page } from '@playwright/test';

import { expect, test, type Ambrel } from './ambrel';

const HER_DAY = 'Cycle Day 12 · Ovulation';

/** From the next start on. In the browser a yes-or-no question stands in for the finger. */
async function switchLockOn(page: Page) {
  await page.evaluate(() => localStorage.setItem('secure:ambrel_app_lock_enabled', 'true'));
  // The caller gets the very object that the handler reads, so a change to isHers counts from the
  // next question on. The handler has to answer each dialog, as the page stands still until it
  // does.
  const finger = { isHers: true, questions: [] as string[] };
  page.on('dialog', (dialog) => {
    finger.questions.push(dialog.message());
    void (finger.isHers ? dialog.accept() : dialog.dismiss());
  });
  return finger;
}

/** Comes back to a locked app, which the next press opens. */
async function returnLocked(ambrel: Ambrel, finger: { isHers: boolean }) {
  // The question that comes up on return is refused, so the lock stays. Only then is the answer
  // turned round for the press that follows.
  finger.isHers = false;
  await ambrel.leaveAndReturn();
  await expect(ambrel.page.getByText('App is locked')).toBeVisible();
  finger.isHers = true;
}

test('with the app lock on, nothing shows before she has passed', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  const finger = await switchLockOn(page);
  finger.isHers = false;

  await ambrel.open();
  await expect(page.getByText('App is locked')).toBeVisible();
  await expect(page.getByText(HER_DAY)).toHaveCount(0);

  finger.isHers = true;
  await page.getByRole('button', { name: 'Unlock' }).click();
  await expect(page.getByText(HER_DAY)).toBeVisible();

  await returnLocked(ambrel, finger);
  await expect(page.getByText(HER_DAY)).toBeHidden();
  // Three questions in all: refused at the start, accepted at the button, refused on return.
  expect(finger.questions).toEqual(Array(3).fill('Unlock Ambrel'));
});

test('a half-typed medication survives the lock, and a notification waits for it', async ({
  ambrel,
  page,
}) => {
  await ambrel.signIn('tracking@example.com');
  const finger = await switchLockOn(page);
  await ambrel.open('/add-medication');
  await page.getByLabel('Name').fill('Folic ac');

  await returnLocked(ambrel, finger);
  const tap = { data: { type: 'CYCLE_SUMMARY' } };
  await page.evaluate((detail) => window.dispatchEvent(new CustomEvent('push-press', { detail })), tap);
  // The keys try to reach the form behind the lock. The value at the end, still without an x,
  // shows that they didn't.
  await page.keyboard.press('Tab');
  await page.keyboard.type('x'); // lands nowhere
  expect(page.url()).toContain('/add-medication');

  await page.getByRole('button', { name: 'Unlock' }).click();
  await page.waitForURL('**/calendar');
  // The notification led to the calendar once the lock was open, and the form must still lie
  // behind it in the history.
  await page.goBack();
  await expect(page.getByLabel('Name')).toHaveValue('Folic ac');
});

test('she looks up the code in her mail and enters it, with the lock on', async ({
  ambrel,
  page,
  service,
}) => {
  const email = 'tracking@example.com';
  await ambrel.open();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  // The storage belongs to the site, so a page of the app must be open before the lock can be
  // switched on, and it is opened again for the lock to work.
  const finger = await switchLockOn(page);
  await ambrel.open();
  await page.getByRole('button', { name: 'Forgot Password?' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByRole('button', { name: 'Send code' }).click();
  await page.getByLabel('New password').fill('a long password');

  await returnLocked(ambrel, finger);
  await page.getByRole('button', { name: 'Unlock' }).click();
  // The code goes into the same form as before the lock, so neither the step she had reached nor
  // the new password may be gone.
  await page.getByLabel('Reset code').fill(await service.mailedCode(email));
  await page.getByRole('button', { name: 'Reset Password' }).click();
  await page.waitForURL('**/login');
});
