import { expect, test } from './ambrel';

const ANSWERS = [
  ...['alone', 'the meaning', 'my heart', 'planned'],
  ...['I wait', 'a hunch', 'kindness', 'early'],
  ...['I listen', 'the future', 'gently', 'finish it'],
];

test('the chat finds her type, and a picture of it becomes her avatar', async ({ ambrel, page, service }) => {
  await ambrel.signIn('trying@example.com');
  await page.getByText('Discover your type').click();
  const field = page.getByPlaceholder('Type your answer...');
  for (const answer of ANSWERS) {
    await field.fill(answer);
    await expect(page.getByRole('button', { name: 'Send' })).toBeEnabled();
    await field.press('Enter');
  }
  await expect(page.getByText('INFJ', { exact: true }).last()).toBeVisible();

  await page.getByRole('button', { name: 'Ethereal' }).click();
  await page.getByRole('button', { name: 'Use as avatar' }).click();
  await expect(page.getByText('Avatar updated!')).toBeVisible();
  expect((await service.requests()).some(({ path }) => path === '/users/me/avatar')).toBe(true);
});
