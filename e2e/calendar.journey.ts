/*
 * Drives the calendar in the browser and checks both what it shows and what it sends to the
 * service. The journeys confirm a period, add and remove entries by a long press, switch between
 * her own calendar and those of partners, and let a link or a request fail. Where time or data
 * must change outside the app, they do it through the service and then open or revisit the
 * calendar, so that the app asks again.
 */
import { dayOf, expect, noonIn, test, type Ambrel } from './ambrel';

const today = () => dayOf(new Date());

async function openCalendar({ page }: Ambrel): Promise<void> {
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await expect(page.getByRole('button', { name: 'Next month' })).toBeVisible();
}

test('her period, confirmed from the card, moves the cycle and the prediction', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('tracking@example.com');
  // Day 12 plus 17 is 29, one past a cycle of 28 days, so the next period is due on exactly this
  // day.
  const due = noonIn(17); // day 12 today, cycles of 28 days
  // The service and the browser have a clock each. Both go to the same moment, or they would
  // disagree about which day is today.
  await service.setNow(due.toISOString());
  await page.clock.setSystemTime(due);
  await ambrel.open('/calendar');

  await page.getByRole('button', { name: 'Period', exact: true }).click();
  await expect(page.getByText('Period confirmed')).toBeVisible();
  await expect(page.getByText('Day of cycle: 1', { exact: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Today' }).click();
  await expect(page.getByText(/Cycle Day 1 /)).toBeVisible();
});

test('a long press adds an entry to a day and takes it away, and leaves the others', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('period@example.com');
  await openCalendar(ambrel);
  const day = page.getByRole('button', { name: /, Today/ });

  // The first two rounds add an entry each and the third takes the first one away, so that only
  // "Solo" is left at the end.
  for (const [chip, message] of [
    ['Protected', 'Sex logged'],
    ['Solo', 'Sex logged'],
    ['Protected', 'Entry removed'],
  ] as const) {
    // Holding the button down for half a second is what makes this a long press and not a tap.
    await day.click({ delay: 500 });
    await page.getByRole('button', { name: chip, exact: true }).click();
    await expect(page.getByText(message)).toBeVisible();
    await expect(page.getByText('Open full log')).toBeHidden();
  }
  const writes = (await service.requests()).filter(({ method }) => method === 'PUT');
  // The last write carries the whole list of the day, so the entry that stayed must be in it and
  // the removed one must not.
  expect(writes.at(-1)).toMatchObject({
    path: `/daily-logs/${today()}`,
    body: { sexualActivities: [{ activityType: 'MASTURBATION' }] },
  });
});

test('a long press leaves one card of the day, and no dialog that opens later', async ({ ambrel, page }) => {
  await ambrel.signIn('partner@example.com');
  await ambrel.open('/partner-management');
  await page.getByPlaceholder('Name', { exact: true }).fill('Noa');
  await page.getByRole('button', { name: 'Create', exact: true }).click();
  await expect(page.getByText('Virtual', { exact: true })).toBeVisible();

  await ambrel.open('/calendar');
  const day = page.getByRole('button', { name: /, Today/ });
  const dialog = page.getByText('Open full log');
  await page.getByRole('button', { name: 'Noa' }).click(); // there is nothing to know of her days
  await expect(page.getByText('Virtual partner —')).toBeVisible();
  // This press on Noa's calendar must open nothing, nor may its dialog turn up late, once Mia's
  // calendar is shown.
  await day.click({ delay: 500 });
  await page.getByRole('button', { name: 'Mia' }).click();
  await expect(page.getByText(/^Day of cycle/)).toBeVisible();
  await expect(dialog).toBeHidden();

  await day.click({ delay: 500 });
  await expect(dialog).toBeVisible();
  await expect(page.getByRole('dialog')).toBeVisible(); // once it stands still, it listens to the key
  await page.keyboard.press('Escape');
  await expect(dialog).toBeHidden();
  await expect(page.getByText(/^Day of cycle/)).toHaveCount(1);
});

test('when a link ends while its calendar is shown, she is back on her own', async ({
  ambrel,
  page,
  service,
}) => {
  await ambrel.signIn('period@example.com');
  await openCalendar(ambrel);
  await page.getByRole('button', { name: 'Sara' }).click();
  await expect(page.getByText('Day of cycle: 13')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Log your day' })).toBeVisible(); // it is Sara who has logged it

  // The link ends at the service without the app's doing. Leaving the tab and coming back gives
  // the calendar an occasion to notice.
  await service.endPartnerships('period@example.com');
  await page.getByRole('tab', { name: 'Today' }).click();
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await expect(page.getByRole('button', { name: 'Sara' })).toBeHidden();
  await expect(page.getByText('Edit log').or(page.getByText('Log this day'))).toBeVisible();
});

test("a man whose partners can't be loaded is not told to invite one", async ({ ambrel, page, service }) => {
  await ambrel.signIn('partner@example.com');
  // Fifty failures outlast the app's own attempts, so the error stays on the screen. The
  // invitation is looked for only after that, when the outcome is settled: a list that failed to
  // load is not an empty one.
  await service.fail({ method: 'GET', path: '/partners', status: 500, times: 50 });
  await ambrel.open('/calendar');
  await expect(page.getByRole('button', { name: 'Try Again' })).toBeVisible({ timeout: 30_000 }); // after three attempts
  await expect(page.getByRole('button', { name: /, Today/ })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Invite Partner' })).toBeHidden();
});
