/*
 * Covers the daily log from opening to saving, and above all what becomes of her entries when
 * something comes in between: leaving, a session that ends, signing out or a failed save. Small
 * helpers open the log, save it, and write or check the note, which serves as the sample entry in
 * most journeys. The last journey follows the picture of a test by the calls that the service has
 * received.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './ambrel';

const openLog = (page: Page) => page.getByRole('button', { name: "Log today's health data" }).click();
const save = (page: Page) => page.getByRole('button', { name: 'Save daily log' }).click();

async function writeNote(page: Page, note: string): Promise<void> {
  // The tile is called "Notes" while empty and "Notes, Logged" once filled, so the pattern finds
  // it in both states.
  await page.getByRole('button', { name: /^Notes/ }).click();
  await page.getByRole('textbox', { name: 'Notes' }).fill(note);
}

async function expectNote(page: Page, note: string): Promise<void> {
  // Asks for the filled tile by name, so this fails if the note is missing from the overview as
  // well as from the field.
  await page.getByRole('button', { name: 'Notes, Logged' }).click();
  await expect(page.getByRole('textbox', { name: 'Notes' })).toHaveValue(note);
}

test('she logs her period, says that it has started, and sees her cycle begin anew', async ({
  ambrel,
  page,
}) => {
  await ambrel.signIn('tracking@example.com');
  await expect(page.getByText('Cycle Day 12 · Ovulation')).toBeVisible();

  await openLog(page);
  await page.getByRole('button', { name: 'Bleeding' }).click();
  await page.getByRole('button', { name: 'Heavy' }).click();
  await save(page);
  // Saving the bleeding brings up a question, and with this answer day 12 becomes day 1.
  await page.getByRole('button', { name: 'My period started' }).click();

  await expect(page).toHaveURL(/today/);
  await expect(page.getByText('Cycle Day 1 · Menstrual')).toBeVisible();
});

test('what she has not saved is there again, until she discards it', async ({ ambrel, page }) => {
  await ambrel.signIn('period@example.com');
  await openLog(page);
  await writeNote(page, 'a heavy head');

  const back = page.getByRole('button', { name: 'Back' });
  await back.click();
  // The app's own Back asks before it leaves, and Cancel must keep her on the log with the note in
  // place.
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByRole('textbox', { name: 'Notes' })).toHaveValue('a heavy head');
  // The browser's way back goes without that question, so nothing is discarded and the draft has
  // to be there when the log is next opened.
  await page.goBack();
  await openLog(page);
  await expect(page.getByText('Draft restored')).toBeVisible();
  await expectNote(page, 'a heavy head');

  await back.click();
  await page.getByRole('button', { name: 'Discard' }).click();
  await expect(page).toHaveURL(/today/);
  await page.reload();
  await openLog(page);
  // The plain name means an empty tile. As the page was reloaded, the draft must be gone from the
  // storage too and not just from memory.
  await expect(page.getByRole('button', { name: 'Notes', exact: true })).toBeVisible();
});

test('a draft waits for her after a session that ran out, and for nobody once she signs out', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('period@example.com');
  await openLog(page);
  await writeNote(page, 'for my eyes only');
  await page.goBack();
  // The session ends at the service alone, which leaves the browser's storage as it was. The next
  // opening therefore leads to the login form, and the draft can still be found after it.
  await service.endSessions('period@example.com', { revoke: true });

  await ambrel.signIn('period@example.com');
  await openLog(page);
  await expectNote(page, 'for my eyes only');
  await page.goBack();

  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Log out', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  // Searches the whole storage as one text, so the note can't remain under some other key.
  const left = await page.evaluate(() => JSON.stringify(localStorage));
  expect(left).not.toContain('for my eyes only');
});

test('a screen reader goes on at what she opens, and back at its tile', async ({ ambrel, page }) => {
  await ambrel.signIn('period@example.com');
  await openLog(page);
  const tile = page.getByRole('button', { name: 'Notes', exact: true });
  await tile.click();
  // The focus goes to the heading of the opened part, and on closing back to the tile, so a screen
  // reader never has to start again from the top.
  await expect(page.getByRole('heading', { name: 'Notes' })).toBeFocused();
  await page.getByRole('button', { name: 'Hide additional fields: Notes' }).click();
  await expect(tile).toBeFocused();
});

test('a save that fails keeps what she wrote, and can be tried again', async ({ ambrel, page, service }) => {
  await ambrel.signIn('period@example.com');
  await openLog(page);
  await writeNote(page, 'a heavy head');

  // The fault is used up by the first save, so the second one, with the same content, gets
  // through.
  await service.fail({ method: 'PUT', path: '/daily-logs/*', status: 500 });
  await save(page);
  await expect(page.getByText('Could not save log. Please try again.')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Notes' })).toHaveValue('a heavy head');

  await save(page);
  await expect(page).toHaveURL(/today/);
  await openLog(page);
  await expectNote(page, 'a heavy head');
});

test('a picture of a test is sent once, follows her changes, and goes when she removes it', async ({
  ambrel,
  page,
  service,
}) => {
  const openTests = async () => {
    await openLog(page);
    await page.getByRole('button', { name: /^Test results/ }).click();
  };
  const saveAndReturn = async () => {
    await save(page);
    await expect(page).toHaveURL(/today/);
  };
  // Joins the methods in the order of the calls, so that one comparison checks both their number
  // and their sequence.
  const calls = async () =>
    (await service.requests())
      .filter(({ path }) => path.includes('/test-photos'))
      .map(({ method }) => method)
      .join(' ');

  await ambrel.signIn('trying@example.com');
  await openTests();
  await page.getByRole('button', { name: '+ Pregnancy test' }).click();
  await page.getByRole('button', { name: 'Add photo' }).click();
  // The wait is set up before the press, as the file chooser could otherwise open unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Photo library' }).click();
  await (await chooser).setFiles('assets/icon.png');
  await expect(page.getByText('Edit', { exact: true })).toBeVisible();
  await saveAndReturn();

  await openTests();
  await expect(page.getByText('Edit', { exact: true })).toBeVisible();
  await saveAndReturn();
  // Saving again without a change must not send the picture a second time.
  expect(await calls()).toBe('POST');

  await openTests();
  // A press near the left end of the track changes the strength of the test line, and with it the
  // test that the picture belongs to.
  await page.getByTestId('severity-track').click({ position: { x: 5, y: 20 } });
  await saveAndReturn();
  // The picture is sent for the changed test first and the old one deleted after that, so the
  // service is at no moment without it.
  expect(await calls()).toBe('POST POST DELETE');

  await openTests();
  await expect(page.getByText('1', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Remove' }).click();
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await expect(page.getByRole('button', { name: '+ Pregnancy test' })).toBeVisible();
});
