import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { InsightCard } from './InsightCard';

startLocalService();

it('unfolds the summary to the whole insight and folds it again', async () => {
  await signIn('tracking@example.com');
  const { user } = renderApp(<InsightCard />);
  expect(await screen.findByText('✨ Ovulation Approaching')).toBeOnTheScreen();
  expect(screen.queryByText(/most fertile days/)).toBeNull();

  await user.press(screen.getByRole('button', { name: 'Read more' }));
  expect(screen.getByText(/most fertile days/)).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'Show less' }));
  expect(screen.queryByText(/most fertile days/)).toBeNull();
});
