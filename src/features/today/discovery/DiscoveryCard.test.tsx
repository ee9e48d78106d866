/*
 * Presses each of the two buttons of the card as a signed-in user. One has to lead to the profile,
 * at the part with the switches, and the other has to make the card go away.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { DiscoveryCard } from './DiscoveryCard';

startLocalService();

beforeEach(() => signIn('tracking@example.com'));

it('leads to the switches of the extras', async () => {
  const { user, getPathname, getSearchParams } = renderApp(<DiscoveryCard />);
  await user.press(await screen.findByRole('button', { name: 'Interested' }));
  expect(getPathname()).toBe('/(app)/(tabs)/profile');
  expect(getSearchParams()).toMatchObject({ scrollTo: 'personalization' });
});

it('stays away once she has said no', async () => {
  const { user } = renderApp(<DiscoveryCard />);
  await user.press(await screen.findByRole('button', { name: 'Not now' }));
  // The card leaves only after the dismissal has been saved, hence the wait.
  await waitFor(() => expect(screen.queryByText('Discover yourself deeper')).toBeNull());
});
