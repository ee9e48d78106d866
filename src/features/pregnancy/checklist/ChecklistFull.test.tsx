/*
 * Follows one overdue task through a tick whose save is refused: it leaves the overdue list at
 * once, and comes back when the error arrives.
 */
import { screen } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { ChecklistFull } from './ChecklistFull';

const service = startLocalService();

/**
 * An overdue task is drawn twice, among the overdue and in its category, so this finds two rows
 * until it is ticked.
 */
const registry = () => screen.queryAllByRole('checkbox', { name: 'Make a baby registry' });

it('picks out what is overdue until it is done, and again when that could not be saved', async () => {
  await signIn('pregnant@example.com'); // in week 24
  const { user } = renderApp(<ChecklistFull />);
  expect(await screen.findByText('2 overdue')).toBeOnTheScreen();
  expect(screen.getAllByRole('checkbox')).toHaveLength(35 + 2);
  expect(registry().map(({ props }) => props.accessibilityHint)).toEqual([
    'Due week 20',
    'A list of what you need helps family and friends to help you. Week 20',
  ]);

  const task = { method: 'POST', path: '/pregnancy/checklist/baby-registry' };
  // The answer is held back until `refuse` is called, which leaves time to see the tick before it
  // fails.
  const refuse = service.test.hold({ ...task, status: 500 });
  await user.press(registry()[0]!);
  expect(await screen.findByText('1 overdue')).toBeOnTheScreen();
  expect(registry()).toHaveLength(1);
  expect(registry()[0]).toBeChecked();
  refuse();
  expect(await screen.findByText('2 overdue')).toBeOnTheScreen();
});
