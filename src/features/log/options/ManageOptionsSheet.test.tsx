import { LogOptionCategory } from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { ManageOptionsSheet } from './ManageOptionsSheet';

const service = startLocalService();
const button = (name: string) => screen.getByRole('button', { name });

async function openSheet() {
  await signIn('tracking@example.com');
  const { user } = renderApp(
    <ManageOptionsSheet category={LogOptionCategory.MOOD} visible onClose={() => {}} />,
  );
  await screen.findByText('No custom options yet');
  const add = async (name: string) => {
    await user.clear(screen.getByLabelText('Name'));
    await user.type(screen.getByLabelText('Name'), name);
    await user.press(button('Add'));
  };
  return { user, add };
}

it('adds an option once and deletes it once she has confirmed it', async () => {
  const { user, add } = await openSheet();
  await add('  ');
  expect(button('Add')).toBeDisabled();
  await add('Low energy');
  expect(await screen.findByText('Low energy')).toBeOnTheScreen();
  await waitFor(() => expect(screen.getByLabelText('Name')).toHaveDisplayValue(''));

  await add('low-energy');
  expect(await screen.findByText('That option already exists')).toBeOnTheScreen();

  await user.press(button('Delete'));
  await user.press(screen.getAllByRole('button', { name: 'Delete' }).at(-1)!);
  expect(await screen.findByText('No custom options yet')).toBeOnTheScreen();
});

it.each([
  { status: 409, message: 'That option already exists' },
  { status: 500, message: 'Error' },
])('says "$message" when the service answers $status, and keeps the name', async ({ status, message }) => {
  const { add } = await openSheet();
  service.test.fail({ method: 'POST', path: '/log-options', status });
  await add('Hopeful');
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(screen.getByLabelText('Name')).toHaveDisplayValue('Hopeful');
});
