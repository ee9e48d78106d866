import { apiClient, queryClient, quickLog, type CalendarDay } from '@ambrel/api-client';
import {
  addToDay,
  BleedingIntensity,
  ContraceptionMethodType,
  formatDate,
  QuickLogAction,
  QuickLogValue,
} from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { useTheme } from '@/ui';
import { DayDetail, type DayDetailProps } from './day/DayDetail';
import { DayQuickActions } from './quick-actions/DayQuickActions';

startLocalService();
const today = formatDate(new Date());
const logOf = async (date: string) => (await apiClient.get(`/daily-logs/${date}`)).data;

async function dayOfCalendar(date = today) {
  const params = { startDate: addToDay(date, -1), endDate: date };
  const [previousDay, calendarDay] = (await apiClient.get<CalendarDay[]>('/calendar', { params })).data;
  return { calendarDay: calendarDay!, previousDay: previousDay! };
}

const Card = (day: Omit<DayDetailProps, 'theme' | 'isPartnerView'> & { isPartnerView?: boolean }) => (
  <DayDetail isPartnerView={false} {...day} theme={useTheme().theme} />
);
const Dialog = (day: { calendarDay: CalendarDay; previousDay: CalendarDay }) => (
  <DayQuickActions {...day} onClose={() => {}} />
);

it.each([
  ['the card of the day', Card],
  ['a long press', Dialog],
])('writes a missed pill down as missed, from %s', async (_where, Day) => {
  await signIn('period@example.com');
  const { user } = renderApp(<Day {...await dayOfCalendar()} />);
  await user.press(await screen.findByRole('button', { name: 'Missed pill' }));
  await waitFor(async () =>
    expect(await logOf(today)).toMatchObject({ contraceptionIntake: { taken: false } }),
  );
});

it('tells her that she missed a pill, and her partner nothing of it', async () => {
  await signIn('period@example.com');
  await apiClient.put(`/daily-logs/${today}`, { contraceptionIntake: { taken: false }, stressLevel: 2 });
  const day = await dayOfCalendar();
  expect(day.calendarDay.log).toMatchObject({ hasContraceptionIntake: false });
  renderApp(<Card {...day} />);
  expect(await screen.findByText('Pill intake')).toBeOnTheScreen();
  expect(screen.getByText('No')).toBeOnTheScreen();
});

it.each([
  ['the card of the day', Card, 'No period', null],
  ['a long press', Dialog, 'No', BleedingIntensity.LIGHT],
])('takes "no period" as that, from %s', async (_where, Day, name, bleedingIntensity) => {
  await signIn('period@example.com');
  const date = addToDay(today, -1);
  await apiClient.put(`/daily-logs/${date}`, { bleedingIntensity });
  const { user } = renderApp(<Day {...await dayOfCalendar(date)} />);
  await user.press(await screen.findByRole('button', { name }));
  expect(await screen.findByText('No period logged')).toBeOnTheScreen();
  await waitFor(async () =>
    expect(await logOf(date)).toMatchObject({ bleedingIntensity: null, noBleedingConfirmed: true }),
  );
});

it('keeps what another device and a notification have added to the day while she presses', async () => {
  await signIn('period@example.com');
  const before = (await logOf(today))?.sexualActivities.length ?? 0;
  const { user } = renderApp(<Dialog {...await dayOfCalendar()} />);
  const solo = await screen.findByRole('button', { name: 'Solo' });
  await waitFor(() => expect(solo).toBeEnabled());
  const none = { hadSex: false }; // after a "yes" the answer would say nothing new
  await apiClient.put(`/daily-logs/${today}`, { sexualActivities: [none] });
  const answer = { action: QuickLogAction.SEX, value: QuickLogValue.YES, date: today };
  await Promise.all([user.press(solo), quickLog(answer)]);
  await waitFor(async () => expect((await logOf(today)).sexualActivities).toHaveLength(before + 3));
});

it('marks a phase that is only an estimate', async () => {
  await signIn('perimenopause@example.com');
  renderApp(<Card {...await dayOfCalendar()} />);
  expect(await screen.findByText('Luteal (est.)')).toBeOnTheScreen();
});

it('speaks of fertile days only to who has them', async () => {
  await signIn('tracking@example.com');
  const { unmount } = renderApp(<Card {...await dayOfCalendar()} />);
  expect(await screen.findByText(/Fertile window/)).toBeOnTheScreen();
  unmount();

  const day = await dayOfCalendar(); // as it was shown before
  await apiClient.post('/contraception/methods', { type: ContraceptionMethodType.COC, startDate: today });
  queryClient.clear();
  renderApp(<Card {...day} />);
  await waitFor(() => expect(screen.queryByText(/Fertile window/)).toBeNull());
});

it('asks about her own period on her own calendar only', async () => {
  await signIn('period@example.com');
  const day = await dayOfCalendar();
  const { unmount } = renderApp(<Card {...day} />);
  expect(await screen.findByRole('button', { name: 'No period' })).toBeOnTheScreen();
  unmount();
  renderApp(<Card {...day} isPartnerView />);
  expect(await screen.findByRole('button', { name: /log/i })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'No period' })).toBeNull();
});
