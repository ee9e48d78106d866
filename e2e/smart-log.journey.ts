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
