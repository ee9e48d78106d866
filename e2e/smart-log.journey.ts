import { expect, test } from './ambrel';

test('what she tells the assistant stands in her log', async ({ ambrel, page }) => {
  await ambrel.signIn('period@example.com');
  await ambrel.open('/smart-log');
  const field = page.getByLabel('Type your message');
  await field.fill('I have a headache today');
  await field.press('Enter');
  await expect(page.getByText('Logged symptoms')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Play audio' })).toBeVisible();

  await ambrel.open('/log');
  await expect(page.getByRole('button', { name: /Symptoms.*Headache/ })).toBeVisible();
});
