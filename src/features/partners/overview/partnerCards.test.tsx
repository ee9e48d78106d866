/*
 * Renders the partner cards together and checks what a follower learns from the data on a local
 * service. Tests that change this data sign in as the followed woman first, edit it through the
 * API and then sign in as the partner, before rendering. The choice of a support tip is checked by
 * itself, as a plain function of phase and date.
 */
import { apiClient, type PartnerList } from '@ambrel/api-client';
import { addToDay, CyclePhase, formatDate, sharingScopeSchema } from '@ambrel/domain';
import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { PartnerOverviewCards } from './PartnerOverviewCards';
import { PartnerPregnancyCards } from './PartnerPregnancyCards';
import { PartnerSupportTipCard } from './PartnerSupportTipCard';
import { pickSupportTipKey } from './useSupportTip';

const service = startLocalService();

const cards = (
  <>
    <PartnerOverviewCards />
    <PartnerSupportTipCard />
    <PartnerPregnancyCards />
  </>
);

it('shows him the day of each woman he follows', async () => {
  await signIn('partner@example.com');
  const { user, getPathname } = renderApp(cards);

  expect(await screen.findByText('· Day 12')).toBeOnTheScreen();
  expect(screen.getByText('Ovulation')).toBeOnTheScreen();
  expect(screen.getByLabelText('Cycle position: day 12 of 28')).toBeOnTheScreen();
  expect(await screen.findByText('Support tip')).toBeOnTheScreen();
  expect(await screen.findByText('Week 24')).toBeOnTheScreen();

  await user.press(screen.getByText('Mia'));
  expect(getPathname()).toBe('/(app)/partner-detail');
});

it('tells him the day of her cycle when her period is overdue and she has logged nothing', async () => {
  await signIn('tracking@example.com');
  // Takes away the logs of today and of the eleven days before.
  for (let daysAgo = 0; daysAgo < 12; daysAgo += 1)
    await apiClient.delete(`/daily-logs/${addToDay(formatDate(new Date()), -daysAgo)}`);

  await signIn('partner@example.com');
  renderApp(cards);
  // That is the day 12 of the first test plus one cycle of 28 days: the count runs on past the
  // cycle's length.
  expect(await screen.findByText('· Day 40')).toBeOnTheScreen();
  expect(screen.getByText('Period in 1d')).toBeOnTheScreen();
  expect(screen.queryByText('Ovulation')).toBeNull();
});

it('says when the women he follows could not be loaded', async () => {
  // Limited to three answers, so that the request after 'Try Again' can get through.
  service.test.fail({ method: 'GET', path: '/partners', status: 500, times: 3 });
  await signIn('partner@example.com');
  const { user } = renderApp(cards);
  await user.press(await screen.findByRole('button', { name: 'Try Again' }));
  expect(await screen.findByText('Mia')).toBeOnTheScreen();
});

it('hides what she does not share', async () => {
  await signIn('tracking@example.com');
  const { partners } = (await apiClient.get<PartnerList>('/partners')).data;
  // Parsing an empty object fills in the schema's defaults. The card says that there is no data
  // only if neither day nor phase is known.
  await apiClient.patch(`/partners/${partners![0]!.id}/sharing`, sharingScopeSchema.parse({}));

  await signIn('partner@example.com');
  renderApp(cards);
  expect(await screen.findByText('No data yet')).toBeOnTheScreen();
  expect(screen.queryByText('Support tip')).toBeNull();
});

it('shows another support tip the next day', () => {
  const tips = ['2024-01-15', '2024-01-16', '2024-01-17'].map((dateISO) =>
    pickSupportTipKey({ phase: CyclePhase.LUTEAL, dateISO }),
  );
  // One day later is one tip further. Fixed dates keep the numbers the same whenever the test
  // runs.
  expect(tips).toEqual([1, 2, 3].map((number) => `today.supportTip.luteal.${number}`));
});
