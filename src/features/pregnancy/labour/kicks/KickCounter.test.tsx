/*
 * Runs the kick counter against a local service and checks what she sees as well as what the
 * service was asked. The cases cover taps counted ahead of the answer, the order of the last kicks
 * and the end, the automatic end after two hours, and the advice to call. Each test prepares its
 * session through startedMinutesAgo before it renders, so that the counter finds it on its first
 * request.
 */
import { apiClient, type KickSession } from '@ambrel/api-client';
import { addToDay, formatDate } from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { KickCounter } from './KickCounter';
import { KickCounterScreen } from './KickCounterScreen';

const service = startLocalService();

/**
 * Turns the service's clock back only for the start and then restores it, so the session begins in
 * the past: 121 minutes ago means that its two hours ran out a minute ago. It signs in first, as
 * the start request belongs to her account.
 */
const startedMinutesAgo = async (minutes: number) => {
  await signIn('pregnant@example.com');
  service.test.clockOffset = -minutes * 60_000;
  const { data } = await apiClient.post<KickSession>('/pregnancy/kick-counter/start');
  service.test.clockOffset = 0;
  return data;
};
const ends = () => service.test.requests.filter(({ path }) => path.endsWith('/end')).length;
const button = () => screen.findByRole('button', { name: 'Record kick' });

it('counts each tap at once, and takes back one that was not recorded', async () => {
  const { id } = await startedMinutesAgo(0);
  const { user } = renderApp(<KickCounter />);
  await user.press(await button());
  await user.press(await button());
  expect(await button()).toHaveAccessibilityValue({ text: '2/10' });
  await waitFor(async () =>
    expect((await apiClient.get<KickSession>('/pregnancy/kick-counter/active')).data.kickCount).toBe(2),
  );

  // Set up only after two kicks are recorded, so the third is the one refused: the count must fall
  // back to 2, not to 0.
  service.test.fail({ method: 'PATCH', path: `/pregnancy/kick-counter/${id}/kick`, status: 500 });
  await user.press(await button());
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  expect(await button()).toHaveAccessibilityValue({ text: '2/10' });
});

it('records the last kicks before it ends the session', async () => {
  const { id } = await startedMinutesAgo(0);
  const { user } = renderApp(<KickCounter />);
  // Slows the kick down without failing it, so that the end is pressed while kicks are still on
  // their way. A session ended ahead of them would show fewer than 2 of 10.
  service.test.fail({ method: 'PATCH', path: `/pregnancy/kick-counter/${id}/kick`, delayMs: 1000 });
  await user.press(await button());
  await user.press(await button());
  await user.press(screen.getByRole('button', { name: 'End session' }));
  expect(await screen.findByText('2/10')).toBeOnTheScreen();
});

// One minute on either side of the limit. At 119 about 60 seconds remain, and the pattern takes
// both 0:01:00 and 0:00:59, since time passes while rendering.
it.each([
  [119, 0],
  [121, 1],
])('ends a session of two hours after %i minutes %i times', async (minutes, times) => {
  await startedMinutesAgo(minutes);
  renderApp(<KickCounter />);
  if (times) expect(await screen.findAllByText('120m')).toHaveLength(2);
  else expect(await screen.findByText(/^0:0[01]:\d\d remaining$/)).toBeOnTheScreen();
  expect(ends()).toBe(times);
});

it.each([
  ['before counting makes sense', 120, /^Kick counting is recommended/],
  ['after a count that ended too low', 60, '0/10'],
])('says when to call, also %s', async (_when, daysUntilDue, shown) => {
  // Ended here by request, without a kick, so the screen has no running session and shows the
  // count in the history.
  const { id } = await startedMinutesAgo(121);
  await apiClient.patch(`/pregnancy/kick-counter/${id}/end`);
  await apiClient.patch('/pregnancy', { dueDate: addToDay(formatDate(new Date()), daysUntilDue) });
  renderApp(<KickCounterScreen />);
  expect(await screen.findByText(shown)).toBeOnTheScreen();
  expect(screen.getByText(/If your baby moves less than usual, call/)).toBeOnTheScreen();
});
