/*
 * Talks to the assistant and checks two effects: what she says turns up in the daily log, and the
 * chat keeps its last answer in sight, both after a long exchange and after closing and reopening.
 */
import { expect, test } from './ambrel';

test('what she tells the assistant stands in her log', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await ambrel.open('/smart-log');
  const field = page.getByLabel('Type your message');
  await field.fill('I feel dizzy today');
  await field.press('Enter');
  await expect(page.getByText('Logged symptoms')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Play audio' })).toBeVisible();

  await ambrel.open('/log');
  await expect(page.getByRole('button', { name: /Symptoms.*(Dizz|logged)/ })).toBeVisible();
});

test('a chat stays at its end, also when she opens it again', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await ambrel.open('/smart-log');
  const field = page.getByLabel('Type your message');
  // Returns once Send is no longer busy, so that the next message isn't typed into an answer still
  // under way.
  const say = async (text: string) => {
    await field.fill(text);
    await field.press('Enter');
    await expect(page.getByRole('button', { name: 'Send' })).toHaveAttribute('aria-busy', 'false');
  };
  for (let i = 0; i < 6; i++) await say('When is my next period?');
  await say('My period started today, heavy bleeding'); // there is much to say to that
  // A locator searches anew at each use, so after reopening it again means the last answer.
  const end = page.getByRole('button', { name: 'Play audio' }).last();
  await expect(end).toBeInViewport({ ratio: 1 });

  await page.getByRole('button', { name: 'Close' }).click();
  // A normal click waits until the button holds its position; a dispatched event doesn't.
  await page.getByRole('button', { name: 'Open Smart Log AI chat' }).dispatchEvent('click'); // it never stands still
  await expect(end).toBeInViewport({ ratio: 1 });
});
