/*
 * Drives the partners screen as a user would, against a local service, and checks both the words
 * on the screen and the requests that arrived. The session belongs to whoever signed in last, so a
 * test that needs another person's invite code fetches it as that person first and then goes on
 * through `open`, which signs in before it renders. The service records requests and fails on
 * demand, so tests can prove that nothing was sent or that input outlives an error.
 */
import { apiClient } from '@ambrel/api-client';
import { AppMode } from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { PartnersManagementScreen } from './PartnersManagementScreen';

const service = startLocalService();

/**
 * Resolves as soon as 'Link a partner' is there. The partner rows have their own loading state, so
 * tests still look for those with `findBy` queries.
 */
async function open(email: string) {
  await signIn(email);
  const view = renderApp(<PartnersManagementScreen />);
  await screen.findByText('Link a partner');
  return view;
}

const sent = (path: string) => service.test.requests.filter((request) => request.path === path);

it('lists everyone by the best name there is, and lets her answer who asks', async () => {
  const { user } = await open('longtime@example.com');
  const names = [
    'Paul, .*Connected',
    'Unnamed Partner',
    'Little bear, Nina',
    'Jo',
    'kim@example.com, Pending',
  ];
  // Each name is only the beginning of a label, and `findBy` fails on several matches, so it must
  // fit exactly one label.
  for (const name of names) expect(await screen.findByLabelText(new RegExp(`^${name}`))).toBeOnTheScreen();
  expect(screen.getByText('6 linked')).toBeOnTheScreen();

  await user.press(screen.getByLabelText('Confirm'));
  expect(await screen.findByText(/^Your partner will see your cycle/)).toBeOnTheScreen();
  // Pressing 'Confirm' merely asks. The request must wait for 'Link'.
  expect(service.test.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  await user.press(screen.getByText('Link'));
  expect(await screen.findByText('Partner confirmed')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByLabelText('Confirm')).toBeNull());
});

it('links by a code only once she has agreed', async () => {
  await signIn('fresh@example.com');
  const { code } = (await apiClient.get('/partners/invite-code')).data;
  const { user } = await open('tracking@example.com');
  await user.type(screen.getByPlaceholderText('Enter invite code'), code);

  await user.press(screen.getByRole('button', { name: 'Accept invite' }));
  await user.press(screen.getByText('Cancel'));
  // Cancelling must neither send the code nor lose it, so that the second try below needs no
  // typing.
  expect(sent('/partners/accept-invite')).toEqual([]);
  expect(screen.getByDisplayValue(code)).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'Accept invite' }));
  await user.press(screen.getByText('Link'));
  expect(await screen.findByText('Partner linked successfully!')).toBeOnTheScreen();
  expect(await screen.findByLabelText(/^Noor/)).toBeOnTheScreen();
  expect(screen.queryByDisplayValue(code)).toBeNull();
});

it('offers to accept a code while partners are off, and the other ways once she has', async () => {
  await signIn('fresh@example.com');
  const { code } = (await apiClient.get('/partners/invite-code')).data;
  await signIn('tracking@example.com');
  await apiClient.patch('/preferences', { appMode: AppMode.SIMPLE });
  const { user } = await open('tracking@example.com');
  // The button may be there at first; `waitFor` only demands that it goes.
  await waitFor(() => expect(screen.queryByText('Send request')).toBeNull());

  await user.type(screen.getByPlaceholderText('Enter invite code'), code);
  await user.press(screen.getByRole('button', { name: 'Accept invite' }));
  await user.press(screen.getByText('Link'));
  expect(await screen.findByText('Send request')).toBeOnTheScreen();
});

it('never shows an old code beside the word that there is a new one', async () => {
  const { user } = await open('tracking@example.com');
  const { code } = (await apiClient.get('/partners/invite-code')).data;
  expect(await screen.findByText(code)).toBeOnTheScreen();

  // Set once the first code has loaded. Reading the code now fails while making a new one still
  // works, so the screen has nothing to replace the old code with and must drop it.
  service.test.fail({ method: 'GET', path: '/partners/invite-code', status: 500, times: 3 });
  await user.press(screen.getByRole('button', { name: 'New code' }));
  // By now the words can stand on the screen more than once; the last match is the one that
  // confirms.
  await user.press(screen.getAllByText('New code').at(-1)!);
  expect(await screen.findByText('New code generated')).toBeOnTheScreen();
  expect(screen.queryByText(code)).toBeNull();
});

it.each([
  ['nobody has the address', undefined, 'No Ambrel user with that email'],
  ['the service fails', 500, 'Something went wrong'],
])('keeps an address when %s', async (_case, status, message) => {
  const { user } = await open('tracking@example.com');
  // Without a status the service answers by itself that it knows no such address.
  if (status) service.test.fail({ method: 'POST', path: '/partners/add', status });
  await user.type(screen.getByLabelText('Or add by email'), ' Nobody@Example.com ');
  await user.press(screen.getByRole('button', { name: 'Send request' }));

  expect(await screen.findByText(message)).toBeOnTheScreen();
  // Trimmed and in lower case on its way out, while the field keeps what she typed. Matching an
  // array also checks its length, so this is the sole request to that path.
  expect(sent('/partners/add')).toMatchObject([{ body: { email: 'nobody@example.com' } }]);
  expect(screen.getByDisplayValue(' Nobody@Example.com ')).toBeOnTheScreen();
});

it('takes a nickname away when its field is left blank', async () => {
  const { user } = await open('longtime@example.com');
  await user.press(await screen.findByRole('button', { name: 'Edit nickname' }));
  const field = screen.getByDisplayValue('Little bear');
  await user.clear(field);
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
  // 'Save' is disabled for an empty field, so the keyboard submits instead. Two spaces count as
  // blank and clear the nickname, which brings the partner's own name back.
  await user.type(field, '  ', { submitEditing: true });

  expect(await screen.findByText('Nickname cleared')).toBeOnTheScreen();
  expect(await screen.findByLabelText(/^Nina/)).toBeOnTheScreen();
});

it('keeps a partner without an account as a name of her own', async () => {
  const { user } = await open('fresh@example.com');
  expect(await screen.findByText('No partners linked yet.')).toBeOnTheScreen();
  await user.type(screen.getByPlaceholderText('Name'), ' Sam ');
  await user.press(screen.getByRole('button', { name: 'Create' }));
  expect(await screen.findByText('Virtual')).toBeOnTheScreen();
  expect(sent('/partners/virtual')).toMatchObject([{ body: { name: 'Sam' } }]);

  await user.press(screen.getByRole('button', { name: 'Delete virtual partner' }));
  await user.press(screen.getByText('Delete'));
  expect(await screen.findByText('No partners linked yet.')).toBeOnTheScreen();
});
