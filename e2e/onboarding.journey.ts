import type { Page } from '@playwright/test';

import { expect, noonIn, test, type Ambrel } from './ambrel';

async function begin(ambrel: Ambrel): Promise<void> {
  await ambrel.open();
  await ambrel.fillLogin('new@example.com');
  await ambrel.page.getByRole('button', { name: 'Continue' }).click(); // in her language
}

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().click();

/** Each step looks like the last one: what is pressed next waits until it has come. */
async function goOn(page: Page, name: 'Continue' | 'Skip'): Promise<void> {
  const step = page.url();
  await press(page, name);
  await expect(page).not.toHaveURL(step);
}

const completion = async ({ service }: Ambrel) =>
  (await service.requests()).findLast(({ path }) => path === '/onboarding/complete')?.body;

test('a woman with five past periods is in her Today, which knows her cycle', async ({
  ambrel,
  page,
  service,
}) => {
  await begin(ambrel);
  await press(page, 'Female');
  await press(page, /^Track my cycle/);
  await press(page, /^Everything/);

  await expect(page.getByText('Tap your period days')).toBeVisible();
  const day = (daysAgo: number) => {
    const name = noonIn(-daysAgo).toLocaleDateString('en-US', {
      month: 'long',
      day: 'numeric',
      timeZone: 'America/Los_Angeles',
    });
    return page
      .getByRole('button', { name: new RegExp(`^${name}(,|$)`) })
      .filter({ visible: true })
      .last();
  };
  await expect(day(0)).toBeInViewport();
  for (const daysAgo of [4, 3, 32, 31, 60, 59, 88, 87, 116, 115]) await day(daysAgo).click();
  await goOn(page, 'Continue');

  await press(page, 'PCOS');
  await goOn(page, 'Continue');
  await press(page, 'Combined pill (COC)');
  await page.getByLabel('Product name (optional)').fill('My pill');
  await press(page, 'Copper IUD');
  await goOn(page, 'Continue');
  await goOn(page, 'Continue');
  await goOn(page, 'Skip');
  await goOn(page, 'Skip');

  await service.fail({ method: 'POST', path: '/onboarding/complete', status: 500 });
  await press(page, 'Complete setup');
  await expect(page.getByText('Could not complete setup. Please try again.')).toBeVisible();
  await press(page, 'Complete setup');
  await expect(page.getByText(/Cycle Day 5/)).toBeVisible();
  const body = await completion(ambrel);
  expect(body).toMatchObject({ typicalCycleLength: 28, currentContraception: 'IUD_COPPER' });
  expect(body).not.toHaveProperty('hormonalProduct');
});

test('a pregnant woman is not asked for her periods', async ({ ambrel, page }) => {
  await begin(ambrel);
  await press(page, 'Female');
  await press(page, /^I'm already pregnant/);
  await press(page, 'Continue');
  await page.getByText('By due date').or(page.getByText('Due date')).first().click();
  await expect(page.getByRole('button', { name: 'Cancel' })).toBeVisible();
  await press(page, 'Cancel');
  await goOn(page, 'Skip');
  await expect(page.getByText('How much app do you want?')).toBeVisible();
});

test('a man is through in five steps', async ({ ambrel, page }) => {
  await begin(ambrel);
  await press(page, 'Male');
  await press(page, /^Simple/);
  await goOn(page, 'Skip');
  await goOn(page, 'Skip');
  await press(page, 'Complete setup');
  await expect(page.getByText('Hello')).toBeVisible();
  expect(await completion(ambrel)).toEqual({ gender: 'MALE', appMode: 'SIMPLE' });
});

test('going back costs no answer, and a reload begins again', async ({ ambrel, page }) => {
  await begin(ambrel);
  await press(page, 'Female');
  await press(page, /^Perimenopause/);
  await page.goBack();
  await expect(page.getByRole('button', { name: /^Perimenopause/ })).toHaveAttribute('aria-selected', 'true');
  await goOn(page, 'Skip');
  await page.reload();
  await expect(page.getByText('Choose your language')).toBeVisible();
});
