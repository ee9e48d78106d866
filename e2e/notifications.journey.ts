import { expect, test } from './ambrel';

const press = (detail: object) => window.dispatchEvent(new CustomEvent('push-press', { detail }));

test('what she missed opens from the inbox, and is muted there and in the settings', async ({
  ambrel,
  service,
}) => {
  const { page } = ambrel;
  await ambrel.signIn('tracking@example.com');
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Notifications, 2 unread' }).click();

  const reminder = page.getByRole('button', { name: /^Daily log reminder, .*How was your day/ });
  await expect(reminder).toHaveAttribute('aria-selected', 'true');
  await reminder.click();
  await page.waitForURL('**/log');
  await page.goBack();
  await expect(reminder).toHaveAttribute('aria-selected', 'false');
  await page.getByRole('button', { name: 'Mark all read' }).click();
  await expect(page.getByRole('button', { name: 'Mark all read' })).toBeHidden();

  const streak = page.getByRole('button', { name: /60-day streak/ });
  const answer = await ambrel.hold('/notifications/*/dismiss');
  await page.getByRole('button', { name: 'Dismiss' }).last().click();
  const other = page.getByRole('button', { name: /60-day streak|Tom follows/ });
  await expect(other).toHaveCount(1);
  await expect(other).toBeFocused();
  answer();

  await reminder.click({ delay: 800 });
  await page.getByRole('button', { name: 'Mute log reminder' }).click();
  await reminder.click({ delay: 800 });
  await page.getByRole('button', { name: 'Notification settings' }).click();

  const toggle = (name: string) => page.getByLabel(name, { exact: true });
  await expect(toggle('Daily log reminder, Push')).not.toBeChecked();

  // Two quick switches: both stay, also in what the service holds.
  await service.fail({ method: 'PATCH', path: '/preferences', delayMs: 300, times: 1 });
  await toggle('Daily log reminder, Email').click();
  await toggle('Period check, Email').click();
  await expect(toggle('Period check, Email')).not.toBeChecked();
  await expect(async () => {
    const changes = (await service.requests()).filter(({ path }) => path.endsWith('/preferences'));
    expect(changes.at(-1)?.body).toMatchObject({
      mutedEmailTypes: expect.arrayContaining(['LOG_REMINDER', 'PERIOD_CHECK']),
      mutedTypes: expect.arrayContaining(['LOG_REMINDER']),
    });
  }).toPass();

  await service.fail({ method: 'PATCH', path: '/preferences', status: 500, times: 1 });
  await toggle('Period reminder, Push').click();
  await expect(page.getByText('preferences', { exact: false }).last()).toBeVisible();
  await expect(toggle('Period reminder, Push')).toBeChecked();

  await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  await expect(streak.or(page.getByText('A cycle is complete')).first()).toBeVisible();
  await expect(reminder).toBeHidden(); // muted on both ways, it has left the inbox
});

test('a press on a notification logs without leaving the screen, and a tap opens its screen', async ({
  ambrel,
  service,
}) => {
  const { page } = ambrel;
  await ambrel.signIn('period@example.com');
  const twice = { id: 'one', category: 'mood_check', action: 'GOOD' };
  await page.evaluate(press, twice);
  await page.evaluate(press, twice);
  await expect(page.getByText("Edit today's log")).toBeVisible(); // the open screen knows of it
  const logged = (await service.requests()).filter(({ path }) => path.endsWith('/quick-log'));
  expect(logged).toHaveLength(1);

  const lastNight = { category: 'pill_reminder', action: 'TAKEN', shownAt: '2026-03-09T23:30:00-07:00' };
  await page.evaluate(press, lastNight);
  await expect(async () => {
    const { body } = (await service.requests()).findLast(({ path }) => path.endsWith('/quick-log'))!;
    expect(body).toEqual({ action: 'pill_taken', value: 'TAKEN', date: '2026-03-09' });
  }).toPass();

  await page.evaluate(press, { data: { type: 'CYCLE_SUMMARY' } });
  await page.waitForURL('**/calendar');
});
