import { apiClient, type Partnership } from '@ambrel/api-client';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { PartnerDetailScreen } from './PartnerDetailScreen';

const service = startLocalService();

async function partnersOf(email: string): Promise<Partnership[]> {
  await signIn(email);
  return (await apiClient.get('/partners')).data.partners;
}

const open = (id: string) => renderApp(<PartnerDetailScreen />, `/?id=${id}`);

it('asks nothing about a link once it ends, and leaves', async () => {
  const [mia] = await partnersOf('partner@example.com');
  const { user, getPathname } = open(mia!.id);
  await user.press(await screen.findByText('Unlink partner'));
  service.test.requests = [];
  await user.press(screen.getByText('Unlink'));

  await waitFor(() => expect(getPathname()).toBe('/(app)/(tabs)/today'));
  const asked = service.test.requests.filter(({ path }) => path.includes(mia!.id));
  expect(asked).toMatchObject([{ method: 'DELETE' }]);
});

it('stays, and can be used again, when the link could not be ended', async () => {
  const [mia] = await partnersOf('partner@example.com');
  const { user } = open(mia!.id);
  service.test.fail({ method: 'DELETE', path: `/partners/${mia!.id}`, status: 500 });
  await user.press(await screen.findByText('Unlink partner'));
  await user.press(screen.getByText('Unlink'));

  expect(await screen.findByText('Failed to unlink partner')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Unlink partner' })).toBeEnabled();
});

it.each([
  ['there is no such link', '', 404, 'Something went wrong'],
  ['nothing is shared', '/logs', 403, 'No data for this day.'],
  ['nobody kept a diary', '/logs', 404, 'No data for this day.'],
  ['the days can’t be read', '/logs', 500, 'Something went wrong'],
])('tells what is the matter when %s', async (_case, part, status, text) => {
  const [mia] = await partnersOf('partner@example.com');
  service.test.fail({ method: 'GET', path: `/partners/${mia!.id}${part}`, status, times: 9 });
  const { user } = open(mia!.id);
  if (text.startsWith('No data'))
    await user.press(await screen.findByRole('button', { name: /\b1$/, disabled: false }));
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

it('leaves when the partner has ended the link', async () => {
  const [mia] = await partnersOf('partner@example.com');
  await partnersOf('tracking@example.com');
  await apiClient.delete(`/partners/${mia!.id}`);
  await signIn('partner@example.com');
  const { getPathname } = open(mia!.id);
  await waitFor(() => expect(getPathname()).toBe('/(app)/(tabs)/today'));
});

it('shows no address that the service made up, and no nickname', async () => {
  const partners = await partnersOf('longtime@example.com');
  const nameless = partners.find(({ partnerEmail }) => partnerEmail.startsWith('tg_'))!;
  open(nameless.id);
  expect(await screen.findAllByText('Unnamed Partner')).toHaveLength(2);
  screen.unmount();

  open(partners.find(({ nickname }) => nickname)!.id);
  expect(await screen.findAllByText('Nina')).toHaveLength(2);
});
