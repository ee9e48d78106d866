/*
 * Checks the gallery through what is on the screen: the order of the badges, the count of unlocked
 * ones, and the button that opens and closes the list.
 */
import type { Achievement } from '@ambrel/api-client';
import { screen } from '@testing-library/react-native';

import { renderApp } from '@/testing/renderApp';
import { AchievementGallery } from './AchievementGallery';

const achievement = (label: string, unlockedAt: string | null): Achievement => ({
  id: label,
  type: label,
  label,
  description: '',
  unlockedAt,
});

it('shows what she has earned first, the latest on top, and the rest when she asks', async () => {
  // An empty unlockedAt counts as locked, hence 3 of 5. As plain strings 'new' would sort above
  // 'newest'; as moments it is 23:00 UTC on the day before, so it comes second.
  const achievements = [
    achievement('locked', null),
    achievement('old', '2026-03-01T12:00:00Z'),
    achievement('without a day', ''),
    achievement('new', '2026-03-02T01:00:00+02:00'), // an hour before midnight in UTC
    achievement('newest', '2026-03-02T00:30:00Z'),
  ];
  const { user } = renderApp(<AchievementGallery achievements={achievements} isLoading={false} />);
  const shown = () => screen.getAllByText(/^(locked|old|without a day|new|newest)$/).map(textOf);

  expect(screen.getByText('3/5 unlocked')).toBeOnTheScreen();
  expect(shown()).toEqual(['newest', 'new', 'old', 'locked']);

  await user.press(screen.getByRole('button', { name: 'View all 5 achievements' }));
  // The two locked ones keep the order in which they were given, as the sort is stable.
  expect(shown()).toEqual(['newest', 'new', 'old', 'locked', 'without a day']);
  expect(screen.getByRole('button', { name: 'Show less' })).toBeOnTheScreen();
});

const textOf = ({ props }: { props: { children?: unknown } }) => props.children;
