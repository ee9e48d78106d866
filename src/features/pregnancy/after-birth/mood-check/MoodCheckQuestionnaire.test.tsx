/*
 * Plays whole mood checks through the rendered app against a local service and reads off what she
 * is shown. A shared helper signs in, answers ten questions and submits; the tests then look at
 * the score, the risk level, the advice and what is spoken. They also cover a failed save with its
 * retry, and whether a stored check still warns her elsewhere.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { MoodCheckCard } from '../MoodCheckCard';
import { MoodCheckHistory } from './MoodCheckHistory';
import { MoodCheckQuestionnaire } from './MoodCheckQuestionnaire';

const service = startLocalService();

/** The chosen answer of each question, by its place. */
async function answer(choices: number[]) {
  // The sign-in comes before the render, so the questionnaire already has a session when it
  // submits.
  await signIn('postpartum@example.com');
  const { user } = renderApp(<MoodCheckQuestionnaire />);
  for (const [i, choice] of choices.entries()) {
    // The radios are looked up anew for each question. A choice is a place in the list, not
    // points: place 3 adds 3 points in the first question but none in the third.
    const answers = await screen.findAllByRole('radio');
    fireEvent.press(answers[choice]!);
    fireEvent.press(screen.getByRole('button', { name: i < 9 ? 'Next' : 'Submit' }));
  }
  return user;
}

it.each([
  ['none', [0, 0, 3, 0, 3, 3, 3, 3, 3, 3], '0/30', 'Low risk', /This screening is not/],
  ['some', [2, 2, 1, 1, 1, 2, 3, 3, 3, 3], '10/30', 'Possible concern', /This screening is not/],
  ['the most', [3, 3, 0, 3, 0, 0, 0, 0, 0, 0], '30/30', 'Seek support', /Talking to a healthcare/],
  [
    'thoughts of harm alone',
    [0, 0, 3, 0, 3, 3, 3, 3, 3, 2],
    '1/30',
    'Seek support',
    /Talking to a healthcare/,
  ],
])('says what her answers mean, aloud too, with symptoms: %s', async (_, choices, score, level, advice) => {
  // The mock outlives a single case, so earlier calls are cleared before the advice is counted.
  const say = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear();
  await answer(choices);
  expect(await screen.findByText(score)).toBeOnTheScreen();
  expect(screen.getByText(level)).toBeOnTheScreen();
  expect(screen.getByText(advice)).toBeOnTheScreen();
  // Comparing the whole list of calls proves that the advice is spoken exactly once.
  expect(say.mock.calls.flat()).toEqual([expect.stringMatching(advice)]);
});

it('shows the result and its advice also when it could not be saved, and saves it on request', async () => {
  service.test.fail({ method: 'POST', path: '/postpartum/mood-check', status: 500 });
  const user = await answer([3, 3, 0, 3, 0, 0, 0, 0, 0, 0]);
  expect(await screen.findByText('Could not save log. Please try again.')).toBeOnTheScreen();
  expect(screen.getByText(/Talking to a healthcare/)).toBeOnTheScreen();

  await user.press(screen.getByRole('button', { name: 'Try Again' }));
  await waitFor(() => expect(screen.queryByText('Could not save log. Please try again.')).toBeNull());
  expect(await screen.findByText('30/30')).toBeOnTheScreen();
});

it.each([
  ['Today', <MoodCheckCard key="today" />, 'Seek support'],
  ['the history', <MoodCheckHistory key="history" />, /Talking to a healthcare/],
])('still tells %s of thoughts of harm', async (_place, shown, text) => {
  await answer([0, 0, 3, 0, 3, 3, 3, 3, 3, 2]);
  // The score appears only after the submission has settled, so the second render doesn't race
  // with it.
  await screen.findByText('1/30');
  renderApp(shown);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});
