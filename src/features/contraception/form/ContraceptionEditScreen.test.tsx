/*
 * Runs the edit screen against a local service and checks what reaches that service, not just what
 * is on the screen. The tests cover a new method saved at the second attempt, a stored one that
 * changes while its form is open, and an id that doesn't exist.
 */
import { apiClient, queryClient, type ContraceptionMethod } from '@ambrel/api-client';
import { formatDate } from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { ContraceptionEditScreen } from './ContraceptionEditScreen';

const service = startLocalService();
beforeEach(() => signIn('period@example.com'));

const listMethods = async () => (await apiClient.get<ContraceptionMethod[]>('/contraception/methods')).data;

it('keeps what she typed when it could not be saved, and replaces the method in use', async () => {
  const { user } = renderApp(<ContraceptionEditScreen />);
  expect(await screen.findByText('This will replace your current method.')).toBeOnTheScreen();
  await user.press(screen.getByRole('button', { name: 'Copper IUD' }));
  // The spaces around the name are there on purpose: the form trims them, and the record below is
  // expected without them.
  await user.type(screen.getByLabelText('Brand / product'), ' T-Safe ');

  service.test.fail({ method: 'POST', path: '/contraception/methods', status: 500 });
  await user.press(screen.getByRole('button', { name: 'Save' }));
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();

  // Nothing is typed again before this second press, so the record can only be right if the form
  // kept its values after the failure.
  await user.press(screen.getByRole('button', { name: 'Save' }));
  await waitFor(async () =>
    expect(await listMethods()).toMatchObject([
      { type: 'IUD_COPPER', product: 'T-Safe', startDate: formatDate(new Date()), isActive: true },
      { type: 'COC', isActive: false },
    ]),
  );
});

// Opening the screen once fills the query cache with the old record. The reminder is then changed
// past that cache.
it('sends the whole record: what she changed, and the rest as it came last', async () => {
  const [{ id, product }] = (await listMethods()) as [ContraceptionMethod];
  const open = () => renderApp(<ContraceptionEditScreen />, `/?id=${id}`);
  open();
  await screen.findByLabelText('Notes');
  screen.unmount();
  await apiClient.put(`/contraception/methods/${id}`, { reminderTime: '07:15' }); // on another device

  // Holding the answer back lets her type while the form still shows the cached record. The new
  // reminder time arrives only after that, and has to get into the form without wiping her notes.
  const answer = service.test.hold({ method: 'GET', path: '/contraception/methods' });
  const { user } = open();
  await user.type(screen.getByLabelText('Notes'), 'After dinner');
  answer();
  // Saving before the fetch has ended could still send the old reminder time.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  await user.press(screen.getByRole('button', { name: 'Save' }));
  // The test has sent a PUT of its own before, so the last one is what counts.
  await waitFor(() =>
    expect(service.test.requests.findLast(({ method }) => method === 'PUT')!.body).toEqual({
      product,
      reminderTime: '07:15',
      expiryDate: null,
      notes: 'After dinner',
    }),
  );
});

it('offers nothing to save for a method that is not there', async () => {
  renderApp(<ContraceptionEditScreen />, '/?id=gone');
  expect(await screen.findByText("Couldn't load your contraception. Try again.")).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Save' })).toBeNull();
});
