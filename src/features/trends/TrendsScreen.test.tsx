import { apiClient } from '@ambrel/api-client';
import { addToDay, eachDay, formatDate } from '@ambrel/domain';
import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { TrendsScreen } from './TrendsScreen';

const service = startLocalService();
const today = formatDate(new Date());

it('counts all of the last 90 days, her own symptoms too', async () => {
  await signIn('fresh@example.com');
  for (const day of eachDay(addToDay(today, -91), today)) {
    await apiClient.put(`/daily-logs/${day}`, { symptoms: [{ type: 'COLD_FEET', severity: 3 }] });
  }
  renderApp(<TrendsScreen />);
  expect(await screen.findByText('Cold feet')).toBeOnTheScreen();
  expect(screen.getByText('91')).toBeOnTheScreen();
  expect(await screen.findByText('Log your mood or weight to see how they trend.')).toBeOnTheScreen();
});

it('says in words what the charts show', async () => {
  await signIn('tracking@example.com');
  renderApp(<TrendsScreen />);
  expect(await screen.findByLabelText(/^Cycle length: .+ 28, .+ avg 28d$/)).toBeOnTheScreen();
  expect(await screen.findByLabelText(/^Basal body temperature: 36.4 – 36.83 °C/)).toBeOnTheScreen();
  expect(await screen.findByLabelText(/^Mood & weight; Low day /)).toBeOnTheScreen();
});

it('says that a chart could not be loaded, and loads it again, instead of calling two years of cycles too few', async () => {
  await signIn('longtime@example.com');
  service.test.fail({ method: 'GET', path: '/cycles', status: 500, times: 3 });
  const { user } = renderApp(<TrendsScreen />);
  await user.press(await screen.findByRole('button', { name: 'Try Again' }));
  expect(await screen.findByLabelText(/^Cycle length: /)).toBeOnTheScreen();
  expect(screen.queryByText('Something went wrong')).toBeNull();
});

it('leads a man who follows nobody to his partners', async () => {
  await signIn('partner@example.com');
  service.test.fail({ method: 'GET', path: '/partners', status: 404 });
  const { user, getPathname } = renderApp(<TrendsScreen />);
  await user.press(await screen.findByRole('button', { name: 'Invite partner' }));
  expect(getPathname()).toBe('/(app)/partner-management');
});
