/*
 * Runs the cards against a local service. Each test signs in, puts its data in place through the
 * API client or straight in the service's store, and only then renders, so that the card's first
 * load finds them. Most checks read the words on the screen.
 */
import { apiClient } from '@ambrel/api-client';
import { addDays, addToDay, formatDate } from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { dailyLogs, emptyLog } from '../../../../service/daily-logs/dailyLogs';
import { DueDateCard } from './DueDateCard';
import { FetalSizeCard } from './FetalSizeCard';
import { PregnancyArticlesCard } from './PregnancyArticlesCard';
import { PregnancyChecklistCard } from './PregnancyChecklistCard';
import { PregnancyWeekCard } from './PregnancyWeekCard';
import { WeightChartCard } from './WeightChartCard';
import { WeightCorridorCard } from './WeightCorridorCard';

const service = startLocalService();

describe('the due date', () => {
  // Built from the local calendar day, so the expected words follow the time zone that the test
  // runs in.
  const inWords = (date: Date) =>
    date.toLocaleDateString('en', { month: 'long', day: 'numeric', year: 'numeric' });

  it('is the same day wherever she lives', async () => {
    await signIn('pregnant@example.com');
    renderApp(<DueDateCard />);
    expect(await screen.findByText('116 days')).toBeOnTheScreen();
    expect(screen.getByText(`Due ${inWords(addDays(new Date(), 116))}`)).toBeOnTheScreen();
    // 116 / 7 is 16.57, and the started week is not counted.
    expect(screen.getByText('16 weeks left')).toBeOnTheScreen();
  });

  it('shows no negative number of days once it has passed', async () => {
    await signIn('pregnant@example.com');
    const dueDate = addDays(new Date(), -3);
    await apiClient.patch('/pregnancy', { dueDate: formatDate(dueDate) });
    renderApp(<DueDateCard />);
    expect(await screen.findByText(`Due ${inWords(dueDate)}`)).toBeOnTheScreen();
    // The date was awaited first, so the card has loaded and the absence of these words means
    // something.
    expect(screen.queryByText(/days|left/)).toBeNull();
  });
});

it('shows nothing of a week that is not known', async () => {
  await signIn('tracking@example.com');
  renderApp(
    <>
      <PregnancyWeekCard />
      <FetalSizeCard />
      <PregnancyChecklistCard />
      <PregnancyArticlesCard />
    </>,
  );
  // A function, so that each try of `waitFor` reads the requests made by then.
  const asked = () => service.test.requests.map(({ path }) => path);
  // The screen is empty right after the render too. Only once both requests have gone out does
  // finding no text say something about the cards.
  await waitFor(() =>
    expect(asked()).toEqual(expect.arrayContaining(['/pregnancy/week-info', '/pregnancy/checklist'])),
  );
  expect(screen.queryByText(/./)).toBeNull();
  // The article query waits for a week above 0, so here it must not have been sent.
  expect(asked()).not.toContain('/articles');
});

it('ticks a task off, and takes the tick back', async () => {
  await signIn('pregnant@example.com');
  const { user } = renderApp(<PregnancyChecklistCard />);
  const task = (await screen.findAllByRole('checkbox', { checked: false }))[0]!;
  // The name is kept to find the same task again after its state has changed; it is read from
  // whichever of the two props is there.
  const name = task.props['aria-label'] ?? task.props.accessibilityLabel;
  // Each round waits for the new state before the next press, because the press chooses between
  // completing and undoing by the state that the row shows.
  for (const checked of [true, false]) {
    await user.press(screen.getByRole('checkbox', { name }));
    expect(await screen.findByRole('checkbox', { name, checked })).toBeOnTheScreen();
  }
});

it('shows her weights from either field of the log', async () => {
  await signIn('tracking@example.com');
  const logs = service.store.rows(dailyLogs, useAuthStore.getState().userId!);
  const [today, yesterday] = [formatDate(new Date()), addToDay(formatDate(new Date()), -1)];
  logs.put(yesterday, { ...emptyLog(yesterday), weight: 60 });
  // `weightKg` wins over `weight` where both are set: (60 + 65) / 2 is 62.5, whereas counting
  // today's 40 would give 50.
  logs.put(today, { ...emptyLog(today), weightKg: 65, weight: 40 });

  renderApp(<WeightChartCard />);
  expect(await screen.findByText('Average: 62.5 kg')).toBeOnTheScreen();
});

it('shows what she has gained as the service tells it', async () => {
  await signIn('pregnant@example.com');
  const today = `/daily-logs/${formatDate(new Date())}`;
  // The field named `currentWeight` carries the gain since the starting weight.
  const gain = async () => (await apiClient.get('/pregnancy/weight-corridor')).data.currentWeight;
  await apiClient.put(today, { weightKg: 60 });
  // With a starting weight of s, the first log gives a gain of 60 - s. This one then logs 68 - (60
  // - s), which is s + 8, so the gain is 8 whatever s is.
  await apiClient.put(today, { weightKg: 68 - (await gain()) });

  renderApp(<WeightCorridorCard />);
  expect(await screen.findByText('8 kg gained')).toBeOnTheScreen();
});
