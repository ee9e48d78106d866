/*
 * Checks the baby card and the mood check card against a local service, both by what is on the
 * screen and by which requests went out. The baby tests cover refused and accepted measures, a
 * service that fails and a missing birth date. The last test moves the service's clock to see when
 * an old mood check gives way to a new invitation.
 */
import { apiClient, BABY_KEY, queryClient } from '@ambrel/api-client';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { BabyProfileCard } from './BabyProfileCard';
import { MoodCheckCard } from './MoodCheckCard';

const service = startLocalService();
/**
 * Filters at the time of the call, so each use sees the requests sent so far.
 */
const sent = (method: string) => service.test.requests.filter((request) => request.method === method);

describe('her baby', () => {
  it('is saved with the measures as she types them', async () => {
    await signIn('postpartum@example.com');
    const { user } = renderApp(<BabyProfileCard />);
    await user.press(await screen.findByRole('button', { name: /Emil, 9 weeks old/ }));

    // Above the upper limit of 10000 g, so saving must show the range and send nothing.
    await fill('Birth weight (g)', '34200');
    await user.press(screen.getByRole('button', { name: 'Save' }));
    expect(await screen.findByText('Birth weight (g): 200–10000')).toBeOnTheScreen();
    expect(sent('PATCH')).toEqual([]);

    // The unit behind the number is dropped and the decimal comma is read as a point, hence 3450
    // and 49.5 below.
    await fill('Birth weight (g)', '3450 g');
    await fill('Birth length (cm)', '49,5');
    await user.press(screen.getByRole('button', { name: 'Save' }));
    expect(await screen.findByText('3450 g · 49.5 cm')).toBeOnTheScreen();
    expect(sent('POST').filter(({ path }) => path === '/baby')).toEqual([]); // she has one, not two

    async function fill(label: string, text: string) {
      await user.clear(screen.getByLabelText(label));
      await user.type(screen.getByLabelText(label), text);
    }
  });

  it('is not asked for while the service is away', async () => {
    await signIn('postpartum@example.com');
    // A query turns to the error state only when its retries are used up, so a single failure
    // could be followed by a success.
    service.test.fail({ method: 'GET', path: '/baby', status: 500, times: 3 });
    renderApp(<BabyProfileCard />);
    // Waiting for the error gives the next check its meaning: while loading, the button could be
    // missing for another reason.
    await waitFor(() => expect(queryClient.getQueryState(BABY_KEY)?.status).toBe('error'));
    expect(screen.queryByText('Add baby')).toBeNull();
  });

  it('is not added without the day of its birth', async () => {
    await signIn('tracking@example.com');
    const { user } = renderApp(<BabyProfileCard />);
    await user.press(await screen.findByRole('button', { name: 'Add baby' }));
    await user.type(screen.getByLabelText('Name'), 'Lou');
    await user.press(screen.getByRole('button', { name: 'Save' }));

    await waitFor(() => expect(screen.getAllByText('Add birth date')).toHaveLength(2)); // the field, and the message
    expect(sent('POST').filter(({ path }) => path === '/baby')).toEqual([]);
    // A refused save must leave what she has typed in place.
    expect(screen.getByLabelText('Name')).toHaveDisplayValue('Lou');
  });
});

// The two ages lie on either side of the 14-day interval: at 13 days the old result still stands,
// at 15 she is invited to a new check.
it.each([
  [13, 'Seek support'],
  [15, 'Take check'],
])('takes a mood check of %i days ago for: %s', async (daysAgo, text) => {
  await signIn('tracking@example.com');
  // The check is stored under a past day; the clock is set back to the present before the card is
  // rendered, so that the card sees an old check.
  service.test.setDay(-daysAgo);
  await apiClient.post('/postpartum/mood-check', { answers: [3, 3, 0, 3, 0, 0, 0, 0, 0, 0] });
  service.test.clockOffset = 0;

  renderApp(<MoodCheckCard />);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});
