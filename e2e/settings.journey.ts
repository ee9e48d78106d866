import { readFile } from 'node:fs/promises';

import type { Page } from '@playwright/test';

import { expect, test, type Ambrel } from './ambrel';

const HER_DAY = 'Cycle Day 12 · Ovulation';
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openSettings(ambrel: Ambrel, email = 'tracking@example.com') {
  await ambrel.signIn(email);
  await ambrel.page.getByRole('tab', { name: 'Settings' }).click();
}

test('she changes her password and signs in with it', async ({ ambrel, page }) => {
  await openSettings(ambrel);
  await button(page, 'Change password').click();
  await page.getByLabel('Current password').fill('ambrel-demo');
  await page.getByLabel('New password').fill('a new one');
  await button(page, 'Update password').click();
  await expect(page.getByText('Password changed successfully.')).toBeVisible();
  await button(page, 'Log out').click();

  await ambrel.fillLogin('tracking@example.com');
  await expect(button(page, 'Log in')).toBeEnabled();
  await ambrel.fillLogin('tracking@example.com', 'a new one');
  await expect(page.getByText(HER_DAY)).toBeVisible();
});

test('a new name greets her on the Today tab', async ({ ambrel, page }) => {
  await openSettings(ambrel);
  await button(page, 'Edit Display Name').click();
  await page.getByRole('textbox', { name: 'Display name' }).fill('  Mia Luisa ');
  await button(page, 'Save').click();
  await expect(page.getByText('Mia Luisa', { exact: true })).toBeVisible();
  await page.getByRole('tab', { name: 'Today' }).click();
  await expect(page.getByText('Hello, Mia Luisa')).toBeVisible();
});

test('another screen sends her to the facts about herself, once', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  await ambrel.open('/profile?scrollTo=personalization');
  const belowThem = page.getByText('Biorhythms', { exact: true });
  await expect(page).toHaveURL(/scrollTo=$/);
  await expect(page.getByText('Change password')).not.toBeInViewport();
  await expect(belowThem).toBeInViewport();
});

test('she takes her records along, and a report for her doctor', async ({ ambrel, page }) => {
  await openSettings(ambrel);
  for (const [title, name, start] of [
    ['Export my data', 'ambrel-data-export.json', '{'],
    ['Download cycle report', 'ambrel-cycle-report.pdf', '%PDF'],
  ] as const) {
    const download = page.waitForEvent('download');
    await button(page, title).click();
    const file = await download;
    expect(file.suggestedFilename()).toBe(name);
    expect((await readFile(await file.path(), 'latin1')).slice(0, start.length)).toBe(start);
  }
});

test('her cycle data are gone from every tab once she has deleted them', async ({ ambrel, page }) => {
  await ambrel.signIn('tracking@example.com');
  for (const tab of ['Calendar', 'Trends', 'Settings']) await page.getByRole('tab', { name: tab }).click();

  await button(page, 'Delete cycle data').click();
  await button(page, 'Delete').click();
  await button(page, 'Delete everything').click();
  await expect(page.getByText('Cycle data deleted.')).toBeVisible();

  await page.getByRole('tab', { name: 'Today' }).click();
  await expect(page.getByText(HER_DAY)).toHaveCount(0);
  await page.getByRole('tab', { name: 'Trends' }).click();
  await expect(page.getByText('Complete a few cycles to see your length and regularity.')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('ambrel_widget_data'))).toBeNull();
});

test('she deletes her account and can no longer sign in', async ({ ambrel, page }) => {
  await openSettings(ambrel);
  await button(page, 'Delete account').click();
  await button(page, 'Delete').click();
  await button(page, 'Confirm Delete').click();

  await ambrel.fillLogin('tracking@example.com');
  await expect(
    page
      .getByText(/password/i)
      .filter({ visible: true })
      .first(),
  ).toBeVisible();
  await expect(page).toHaveURL(/login/);
});

test('logging out everywhere ends her session here also when the service is away', async ({
  ambrel,
  page,
  service,
}) => {
  await openSettings(ambrel);
  await service.fail({ method: 'POST', path: '/auth/logout-all', status: 503 });
  await button(page, 'Log out of all devices').click();
  await button(page, 'Log out everywhere').click();
  await expect(page.getByText("Couldn't log out all devices. Please try again.")).toBeVisible();
  await expect(button(page, 'Log in')).toBeVisible();

  await ambrel.open();
  await expect(button(page, 'Log in')).toBeVisible();
});

test('she locks the app and unlocks it again, each time with her finger', async ({ ambrel, page }) => {
  const questions: string[] = [];
  let isHer = false;
  page.on('dialog', (dialog) => {
    questions.push(dialog.message());
    void (isHer ? dialog.accept() : dialog.dismiss());
  });
  await openSettings(ambrel);
  const lock = page.getByLabel('App Lock');

  await lock.click();
  await expect(lock).not.toBeChecked();
  isHer = true;
  await lock.click();
  await expect(lock).toBeChecked();

  isHer = false;
  await ambrel.leaveAndReturn();
  await expect(page.getByText('App is locked')).toBeVisible();
  isHer = true;
  await button(page, 'Unlock').click();

  await page.getByRole('tab', { name: 'Settings' }).click();
  await lock.click();
  await expect(lock).not.toBeChecked();
  await ambrel.leaveAndReturn();
  await expect(lock).toBeVisible();
  expect(questions).toEqual([
    'Enable App Lock',
    'Enable App Lock',
    'Unlock Ambrel',
    'Unlock Ambrel',
    'Disable App Lock',
  ]);
});

test('her Telegram chat is linked once she has pressed start there', async ({ ambrel, page, service }) => {
  await openSettings(ambrel);
  const telegram = page.waitForEvent('popup');
  await button(page, 'Connect').click();
  await telegram;
  await expect(page.getByText('Open Telegram and tap Start to finish linking')).toBeVisible();

  await service.pressStartInTelegram('tracking@example.com', 'mia');
  await expect(page.getByText('Linked as @mia')).toBeVisible();
  await button(page, 'Unlink').click();
  await button(page, 'Unlink').last().click();
  await expect(page.getByText('Link Telegram')).toBeVisible();
});
