/*
 * Two journeys over the activity page, run against a service that is reset before each. The first
 * writes past logs straight to the service, makes one tap in the app and follows its effect on the
 * quest, the streak, the bonus and the badges. The second presses the same eye button twice and
 * checks that the notice and the other players' names change places.
 */
import { dayOf, expect, noonIn, test } from './ambrel';

test('a glass of water keeps her streak going and earns her a badge', async ({ ambrel, page, service }) => {
  // Days -6 to -1 are six in a row that end yesterday, so the streak reads 6 with nothing logged
  // today, and the tap below makes it 7.
  const days = [-6, -5, -4, -3, -2, -1].map((day) => dayOf(noonIn(day)));
  await service.logDays('fresh@example.com', days);
  await ambrel.signIn('fresh@example.com');
  await ambrel.open('/activity');
  await expect(page.getByText('6 day streak')).toBeVisible();
  await expect(page.getByText('0/11 unlocked')).toBeVisible();

  await page.getByRole('button', { name: 'Add: Drink Water' }).click();
  await expect(page.getByText('Quest logged')).toBeVisible();
  await expect(page.getByLabel('Drink Water, 1/8')).toBeVisible();
  await expect(page.getByText('7 day streak')).toBeVisible();
  await expect(page.getByText('+5% XP')).toBeVisible();
  await expect(page.getByText('1/11 unlocked')).toBeVisible();
});

test('she joins the leaderboard and leaves it again', async ({ ambrel, page }) => {
  await ambrel.signIn('fresh@example.com');
  await ambrel.open('/activity');
  await page.getByRole('button', { name: 'Top Players' }).click();
  const notice = page.getByText('You are not visible on the leaderboard');
  const eye = page.getByRole('button', { name: 'Toggle leaderboard opt-in' });
  await expect(notice).toBeVisible();
  await expect(page.getByText('Noor')).toBeHidden();

  await eye.click();
  await expect(page.getByText('Your rank')).toBeVisible();
  await expect(page.getByText('Noor')).toBeVisible();
  await expect(notice).toBeHidden();

  await eye.click();
  await expect(notice).toBeVisible();
  await expect(page.getByText('Noor')).toBeHidden();
});
