/*
 * Runs the card against the local service and the store of the device. The account starts with
 * three features switched off, of which two can be suggested: insights first, then articles.
 * Partners is not among the suggestions and must stay switched off throughout.
 */
import { apiClient } from '@ambrel/api-client';
import { addDays, FeatureKey } from '@ambrel/domain';
import { act, screen, waitFor } from '@testing-library/react-native';

import { plainStore } from '@/platform/plainStore';
import { pretendUser, signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { FeatureDiscoveryCard } from './FeatureDiscoveryCard';

const service = startLocalService();
/**
 * Has to equal the key in useFeatureDiscoveryCard, or the clean-up below would miss the list and a
 * closed feature would stay closed in the next test.
 */
const DISMISSED = '@ambrel/feature-discovery-dismissed';

beforeEach(async () => {
  await signIn('tracking@example.com');
  await apiClient.patch('/preferences', {
    disabledFeatures: [FeatureKey.PARTNERS, FeatureKey.ARTICLES, FeatureKey.INSIGHTS],
  });
});
afterEach(() => plainStore.remove(DISMISSED));

it('offers one switched-off feature after the other, and never again what she closed', async () => {
  const { user, unmount } = renderApp(<FeatureDiscoveryCard />);
  expect(await screen.findByText('Try Daily insights?')).toBeOnTheScreen();
  await user.press(screen.getByRole('button', { name: 'Cancel' }));
  expect(screen.getByText('Try Articles?')).toBeOnTheScreen();

  // The state of the first card is gone after this, so only the stored list can keep insights
  // away.
  unmount();
  renderApp(<FeatureDiscoveryCard />);
  expect(await screen.findByText('Try Articles?')).toBeOnTheScreen();
});

it('switches the feature on and leaves the others off', async () => {
  // Valid JSON of the wrong shape has to count as an empty list, so insights is still offered.
  await plainStore.set(DISMISSED, '{"not":"a list"}');
  const { user } = renderApp(<FeatureDiscoveryCard />);
  await user.press(await screen.findByRole('button', { name: 'Turn on' }));

  expect(await screen.findByText('Try Articles?')).toBeOnTheScreen();
  expect(service.test.requests.at(-1)).toMatchObject({
    method: 'PATCH',
    body: { appMode: 'CUSTOM', disabledFeatures: [FeatureKey.PARTNERS, FeatureKey.ARTICLES] },
  });
});

it('leaves an account alone that is two days old', async () => {
  renderApp(<FeatureDiscoveryCard />);
  expect(await screen.findByText('Try Daily insights?')).toBeOnTheScreen();

  // One day short of the three that the card waits for.
  const createdAt = addDays(new Date(), -2).toISOString();
  await act(() => pretendUser({ createdAt }));
  await waitFor(() => expect(screen.queryByText('Try Daily insights?')).toBeNull());
});
