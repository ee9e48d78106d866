import { apiClient, queryClient } from '@ambrel/api-client';
import { addToDay, daysFrom, formatDate, Gender, PregnancyOutcome, UserGoal } from '@ambrel/domain';
import { act, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import { lastTime } from '@/platform/lastTime';
import { getWidgetData, saveWidgetData } from '@/platform/widget/widgetData';
import { pretendUser, signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { TodayScreen } from './TodayScreen';
import { useTodayContent } from './useTodayContent';

const service = startLocalService();
const today = formatDate(new Date());
const CURRENT_CYCLE = ['cycles', 'current'];

it('says where she is in her cycle and leads to the calendar', async () => {
  await signIn('tracking@example.com');
  const { user, getPathname } = renderApp(<TodayScreen />);

  expect(await screen.findByText('Cycle Day 12 · Ovulation')).toBeOnTheScreen();
  expect(await screen.findByText(/^Started .+ \| Avg. 28 days$/)).toBeOnTheScreen();
  expect(await screen.findByText('Risk: High')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: /Cycle Day 12/ }));
  expect(getPathname()).toBe('/(app)/(tabs)/calendar');
});

it('keeps asking about her period until the answer is saved', async () => {
  await signIn('period@example.com');
  const { user } = renderApp(<TodayScreen />);
  const yes = await screen.findByRole('button', { name: 'Yes' });

  service.test.fail({ method: 'PUT', path: `/daily-logs/${today}`, status: 500 });
  await user.press(yes);
  expect(await screen.findByText('Failed to confirm period')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'Yes' }));
  expect(await screen.findByText('Period confirmed')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('Still on your period?')).toBeNull());
  expect(written('PUT').at(-1)).toEqual({
    path: `/daily-logs/${today}`,
    body: { bleedingIntensity: 'MEDIUM', isPeriodStart: false, noBleedingConfirmed: false },
  });
});

it('leaves the flow alone that she has just logged on another device', async () => {
  await signIn('period@example.com');
  const { user } = renderApp(<TodayScreen />);
  const yes = await screen.findByRole('button', { name: 'Yes' });
  const logged = { bleedingIntensity: 'HEAVY', isPeriodStart: true };
  await apiClient.put(`/daily-logs/${today}`, logged);

  await user.press(yes);
  await waitFor(() => expect(screen.queryByText('Still on your period?')).toBeNull());
  expect((await apiClient.get(`/daily-logs/${today}`)).data).toMatchObject(logged);
});

it.each([
  ['a bleeding', { bleedingIntensity: 'LIGHT' }, ['Still on your period?', 'You logged bleeding yesterday']],
  ['nothing', { bleedingIntensity: null }, ['Still on your period?']],
  ['"no period"', { bleedingIntensity: null, noBleedingConfirmed: true }, []],
])('asks about her period after a day with %s', async (_what, yesterday, texts) => {
  await signIn('period@example.com');
  await apiClient.put(`/daily-logs/${addToDay(today, -1)}`, yesterday);
  renderApp(<TodayScreen />);
  await screen.findByText(/^Cycle Day 2/);
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  const shown = () => screen.queryAllByText(/Still on your period|You logged bleeding/);
  await waitFor(() => expect(shown().map(({ props }) => props.children)).toEqual(texts));
});

it('keeps the place of the question about her period while her phase is loading', async () => {
  const places: boolean[] = [];
  const Model = () => {
    const { currentCycle, showPeriodCheck, isIncomplete } = useTodayContent();
    if (currentCycle) places.push(showPeriodCheck);
    return <Text>{!isIncomplete && 'asked'}</Text>;
  };
  await signIn('period@example.com');
  service.test.fail({ method: 'GET', path: '/calendar', delayMs: 300 });
  renderApp(<Model />);
  await screen.findByText('asked');
  expect(new Set(places)).toEqual(new Set([true]));
});

it('shows what it knows while her cycle is late', async () => {
  service.test.fail({ method: 'GET', path: '/cycles/current', delayMs: 10_000 });
  await signIn('tracking@example.com');
  lastTime.set('start of her cycle', daysFrom('1970-01-01', today) - 11);
  renderApp(<TodayScreen />);
  expect(await screen.findByText('Predictions')).toBeOnTheScreen();
  expect(screen.queryByText(/^Cycle Day/)).toBeNull(); // a new one may have begun since
});

it('offers no new cycle by what was true last time', async () => {
  for (const path of ['/cycles/current', '/predictions/current'])
    service.test.fail({ method: 'GET', path, delayMs: 10_000 });
  await signIn('period@example.com'); // it has begun since
  lastTime.set('start of her cycle', daysFrom('1970-01-01', today) - 28);
  renderApp(<TodayScreen />);
  expect(await screen.findByText(/^Hello/)).toBeOnTheScreen();
  await waitFor(() => expect(queryClient.isFetching()).toBe(2));
  expect(screen.queryByText('Period started?')).toBeNull();
  expect(screen.queryByText(/^Cycle Day/)).toBeNull();
});

it('counts no days from a cycle of before her pregnancy', async () => {
  await signIn('pregnant@example.com');
  lastTime.set('start of her cycle', daysFrom('1970-01-01', today) - 168);
  renderApp(<TodayScreen />);
  expect(await screen.findByText('Week 24')).toBeOnTheScreen();

  service.test.fail({ method: 'GET', path: '/cycles/current', delayMs: 10_000 });
  await apiClient.post('/pregnancy/end', { outcome: PregnancyOutcome.LOSS });
  act(() => void queryClient.invalidateQueries());
  await waitFor(() => expect(screen.queryByText('Week 24')).toBeNull());
  expect(screen.queryByText(/^Cycle Day/)).toBeNull();
});

it('repeats only the log when the new cycle was created without it', async () => {
  await signIn('perimenopause@example.com');
  const { user } = renderApp(<TodayScreen />);
  const yesterday = addToDay(today, -1);

  await user.press(await screen.findByText('Period started?'));
  await user.press(await screen.findByRole('button', { name: yesterday.slice(-5) }));
  await user.press(screen.getByRole('button', { name: 'Heavy' }));
  service.test.fail({ method: 'PUT', path: `/daily-logs/${yesterday}`, status: 500 });
  await user.press(screen.getByRole('button', { name: 'Start New Cycle' }));
  expect(await screen.findByText('Failed to start cycle')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'Start New Cycle' }));
  expect(await screen.findByText('Cycle started')).toBeOnTheScreen();
  expect(await screen.findByText(/^Cycle Day 2/)).toBeOnTheScreen();
  expect(written('POST', '/cycles')).toEqual([{ path: '/cycles', body: { startDate: yesterday } }]);
});

it('offers another try when her cycle could not be loaded, and fetches with it what failed in silence', async () => {
  service.test.fail({ method: 'GET', path: '/cycles/current', status: 500, times: 3 });
  service.test.fail({ method: 'GET', path: '/predictions/current', status: 500, times: 3 });
  await signIn('tracking@example.com');
  lastTime.set('start of her cycle', daysFrom('1970-01-01', today) - 11);
  const { user } = renderApp(<TodayScreen />);

  const retry = await screen.findByRole('button', { name: 'Try Again' });
  await user.press(retry);
  expect(await screen.findByText(/^Cycle Day 12/)).toBeOnTheScreen();
  expect(await screen.findByText('Predictions')).toBeOnTheScreen();
});

it('goes on showing what it has when a refresh fails', async () => {
  await signIn('tracking@example.com');
  renderApp(<TodayScreen />);
  await screen.findByText(/^Cycle Day 12/);

  service.test.fail({ method: 'GET', path: '/cycles/current', status: 500, times: 3 });
  void queryClient.refetchQueries({ queryKey: CURRENT_CYCLE });
  await waitFor(() => expect(queryClient.getQueryState(CURRENT_CYCLE)?.status).toBe('error'));
  expect(screen.getByText(/^Cycle Day 12/)).toBeOnTheScreen();
});

const Model = () => void useTodayContent();

it('keeps the widget in step, and clears it when she is pregnant', async () => {
  await signIn('tracking@example.com');
  renderApp(<Model />);
  await waitFor(async () =>
    expect(await getWidgetData()).toEqual({
      cycleDay: 12,
      phase: 'OVULATION',
      nextPeriodIn: 17,
      ovulates: true,
      date: formatDate(new Date()),
    }),
  );

  await act(() => pretendUser({ goal: UserGoal.PREGNANT }));
  await waitFor(async () => expect(await getWidgetData()).toBeNull());
});

it('takes an older cycle off the widget when she has none any more', async () => {
  await saveWidgetData({ cycleDay: 12, phase: 'OVULATION', nextPeriodIn: 17, date: today });
  await signIn('fresh@example.com');
  renderApp(<Model />);
  await waitFor(async () => expect(await getWidgetData()).toBeNull());
});

it('offers the smart log to who has agreed to it, and never to men', async () => {
  await signIn('tracking@example.com');
  const { user, getPathname } = renderApp(<TodayScreen />);
  const name = 'Open Smart Log AI chat';
  await screen.findByRole('button', { name });

  await act(() => pretendUser({ gender: Gender.MALE }));
  await waitFor(() => expect(screen.queryByRole('button', { name })).toBeNull());

  await act(() => pretendUser({ gender: Gender.FEMALE }));
  await user.press(await screen.findByRole('button', { name }));
  expect(getPathname()).toBe('/(app)/smart-log');
});

const written = (method: string, path = '') =>
  service.test.requests
    .filter((request) => request.method === method && request.path.startsWith(path))
    .map((request) => ({ path: request.path, body: request.body }));
