import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { TodayScreen } from './TodayScreen';

startLocalService();

it('says where she is in her cycle and leads to the calendar', async () => {
  await signIn('tracking@example.com');
  const { user, getPathname } = renderApp(<TodayScreen />);

  expect(await screen.findByText('Cycle Day 12 · Ovulation')).toBeOnTheScreen();
  expect(screen.getByText(/^Started .+ \| Avg. 28 days$/)).toBeOnTheScreen();
  expect(screen.getByText('Risk: High')).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: /Cycle Day 12/ }));
  expect(getPathname()).toBe('/(app)/(tabs)/calendar');
});
