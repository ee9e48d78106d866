/*
 * Follows one ovulation test with a photo through the daily log: added, left alone by a later
 * save, given another picture, then removed. The helpers each open, choose or save and then wait
 * for a visible sign of it, so the steps can follow one another without racing the app.
 */
import { expect, test, type Ambrel } from './ambrel';

const RED =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg==';

test('a test with its picture is saved once, changed and removed', async ({ ambrel, page, service }) => {
  await ambrel.signIn('trying@example.com');
  await ambrel.open('/log');
  await page.getByRole('button', { name: 'Take a test' }).click();
  await page.getByRole('button', { name: '+ Ovulation test' }).click();
  await choosePicture(ambrel, 'Add photo');
  await save(ambrel);
  await ambrel.open('/log');
  await page.getByRole('button', { name: 'Egg white' }).click();
  await save(ambrel); // without sending the test again
  await openTests(ambrel);
  await choosePicture(ambrel, 'Edit');
  await save(ambrel);
  const uploads = (await service.requests()).filter(({ path }) => path.endsWith('/test-photos'));
  // One upload for the first picture, none for the save with 'Egg white', one for the replacement:
  // 1 + 0 + 1. A photo sent again would make it 3.
  expect(uploads).toHaveLength(2);

  await openTests(ambrel);
  // A broken image has a natural width of 0, so this shows that the picture really loaded.
  await expect(page.getByLabel('Ovulation test').locator('img')).toHaveJSProperty('naturalWidth', 1);
  await page.getByRole('button', { name: 'Remove' }).click();
  await page.getByRole('button', { name: 'Delete', exact: true }).click();
  await expect(page.getByRole('button', { name: '+ Ovulation test' })).toBeVisible();

  await ambrel.open('/log');
  // `exact` matters: a loose match would also accept 'Test results, 1 logged'.
  await expect(page.getByRole('button', { name: 'Test results', exact: true })).toBeVisible();
});

async function openTests({ open, page }: Ambrel): Promise<void> {
  await open('/log');
  await page.getByRole('button', { name: 'Test results, 1 logged' }).click();
}

async function choosePicture({ page }: Ambrel, button: string): Promise<void> {
  await page.getByRole('button', { name: button }).click();
  // The wait begins before the click that opens the chooser, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Photo library' }).click();
  const buffer = Buffer.from(RED, 'base64');
  await (await chooser).setFiles({ name: 'strip.png', mimeType: 'image/png', buffer });
  await expect(page.getByRole('button', { name: 'Edit' })).toBeVisible();
}

async function save({ page }: Ambrel): Promise<void> {
  await page.getByRole('button', { name: 'Save daily log' }).click();
  // The greeting shows that saving is over and she has left the log.
  await expect(page.getByText('Hello')).toBeVisible();
}
