/*
 * Renders the Activity screen against a local service and checks what it shows while its parts
 * load, fail or wait, what depends on gender, and how a streak is worded. Sign-in, failures and
 * held answers are set up before the render, so that they are in place for the first requests.
 */
import { Gender } from '@ambrel/domain';
import { screen, waitFor } from '@testing-library/react-native';

import { pretendUser, signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { useTheme } from '@/ui';
import { ActivityScreen } from './ActivityScreen';
import { StreakIndicator } from './streak/StreakIndicator';

const service = startLocalService();

it('shows everything or nothing, and tries all of it again', async () => {
  await signIn('period@example.com');
  // The failure is limited to three requests: the error must show once they are used up, so that
  // the press on Try Again meets a working service.
  service.test.fail({ method: 'GET', path: '/gamification/quests', status: 500, times: 3 });
  const { user } = renderApp(<ActivityScreen />);
  expect(await screen.findByText('Something went wrong')).toBeOnTheScreen();
  expect(screen.queryByText('Achievements')).toBeNull();

  await user.press(screen.getByRole('button', { name: 'Try Again' }));
  expect(await screen.findByText(/^\d+ day streak$/)).toBeOnTheScreen();
  expect(await screen.findByText('Combined pill')).toBeOnTheScreen();
});

it('lets no part wait for another, and none take the others along when it fails', async () => {
  await signIn('longtime@example.com');
  // Keeps the achievements waiting until `answer()` is called, so the other parts must appear
  // while that request is still open.
  const answer = service.test.hold({ method: 'GET', path: '/gamification/achievements' });
  service.test.fail({ method: 'GET', path: '/medications/active', status: 500, times: 3 });
  renderApp(<ActivityScreen />);
  expect(await screen.findByText(/^\d+ day streak$/)).toBeOnTheScreen();
  expect(await screen.findByText('Sleep')).toBeOnTheScreen();
  expect(await screen.findByText('Try Again')).toBeOnTheScreen();
  // Without this check the last one would also pass if the achievements had never been held back.
  expect(screen.queryByText('Triple Sync')).toBeNull();
  answer();
  expect(await screen.findByText('Triple Sync')).toBeOnTheScreen();
});

it('leaves a man alone with contraception', async () => {
  await signIn('tracking@example.com');
  renderApp(<ActivityScreen />);
  expect(await screen.findByText('Health')).toBeOnTheScreen();
  expect(await screen.findByHintText('Daily, 1000 IU')).toHaveAccessibleName('Vitamin D');
  // The gender changes while the screen is open, so the health part must go away without being
  // rendered anew by the test.
  await pretendUser({ gender: Gender.MALE });
  await waitFor(() => expect(screen.queryByText('Health')).toBeNull());
  expect(screen.getByText('Daily Quests')).toBeOnTheScreen();
});

// Each row gives the progress and the texts in the order shown. A bonus of 0.15 reads as +15%. No
// freeze used leaves 1, and two used leave 0, not -1.
it.each([
  [{ streak: 0, bestStreak: 0 }, ['Start your streak!']],
  [{ streak: 0, bestStreak: 9 }, ['Start your streak! Best: 9']],
  [{ streak: 3, bestStreak: 3 }, ['🔥', '3 day streak', 'Best: 3', '1 freeze left']],
  [
    { streak: 30, bestStreak: 40, streakBonus: 0.15, freezesUsed: 2 },
    ['🔥', '30 day streak', '+15% XP', 'Best: 40', '0 freeze left'],
  ],
])('says how a streak stands: %j', (progress, texts) => {
  const Streak = () => {
    const { theme } = useTheme();
    return <StreakIndicator streakBonus={0} freezesUsed={0} {...progress} theme={theme} />;
  };
  renderApp(<Streak />);
  // Takes in texts hidden from accessibility too. The children are joined because JSX splits a
  // text with a value in it into several pieces.
  const shown = screen.getAllByText(/./, { includeHiddenElements: true });
  expect(shown.map(({ props }) => [props.children].flat().join(''))).toEqual(texts);
});
