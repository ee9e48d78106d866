/*
 * Runs the chat and its screen against a local service and checks what is shown, said aloud and
 * asked of the service. Each test signs in before it renders, because the chat starts the test by
 * itself as soon as it is mounted. Faults and stored rows that concern this start must therefore
 * be in place before the render, while those for a later message are set just before it is sent.
 */
import type { MbtiResult } from '@ambrel/api-client';
import { screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { useAuthStore } from '@/session';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { personalities } from '../../../../service/esoteric/personalityTest';
import { MbtiChat } from './MbtiChat';
import { MbtiTestScreen } from './MbtiTestScreen';

const service = startLocalService();

it('begins with "Send" when it could not before, and returns an answer that did not arrive', async () => {
  await signIn('trying@example.com');
  service.test.fail({ method: 'POST', path: '/esoteric/mbti/start', status: 500 });
  const { user } = renderApp(<MbtiChat />);
  expect(await screen.findByText('Could not start test. Try again.')).toBeOnTheScreen();
  const field = screen.getByLabelText('Type your answer...');
  await user.type(field, 'Hello?');
  await user.press(screen.getByRole('button', { name: 'Send' }));
  expect(await screen.findByText(/short questions for you/)).toBeOnTheScreen();
  // Without a session, "Send" only starts the test. What she typed is not sent and stays in the
  // field until she has seen the first question.
  expect(field).toHaveDisplayValue('Hello?');

  service.test.fail({ method: 'POST', path: '/esoteric/mbti/*', status: 500 });
  await user.press(screen.getByRole('button', { name: 'Send' }));
  expect(await screen.findByText('Could not send message. Try again.')).toBeOnTheScreen();
  // The field was emptied when the answer went off, and got its text back because the sending
  // failed.
  expect(field).toHaveDisplayValue('Hello?');
});

it('begins once, and stays, when nobody can say whether she has a type already', async () => {
  await signIn('trying@example.com');
  service.test.fail({ method: 'GET', path: '/esoteric/mbti/result', status: 500, times: 9 });
  renderApp(<MbtiTestScreen />);
  expect(await screen.findByText(/short questions for you/)).toBeOnTheScreen();
  const asked = (end: string) => service.test.requests.filter(({ path }) => path.endsWith(end)).length;
  // At least five reads show that the result was asked for again after it had failed. A chat that
  // was unmounted and mounted again meanwhile would have started a second time, which the count of
  // one for "/start" rules out.
  await waitFor(() => expect(asked('/result')).toBeGreaterThan(4));
  expect(screen.getByText(/short questions for you/)).toBeOnTheScreen();
  expect(asked('/start')).toBe(1);
});

it('shows a type that came after this version, and a pair without one of its scores as even', async () => {
  await signIn('trying@example.com');
  const hers = service.store.rows(personalities, useAuthStore.getState().userId!);
  hers.put('current', { type: 'INFJ-A', scores: { E: 3, S: 1, N: 3 } } as MbtiResult);
  renderApp(<MbtiTestScreen />);
  expect(await screen.findByText('INFJ-A')).toBeOnTheScreen();
  expect(screen.getByText('E 50%')).toBeOnTheScreen();
  expect(screen.getByText('S 25%')).toBeOnTheScreen();
});

it('says each question aloud, and not what she answers', async () => {
  const say = jest.mocked(AccessibilityInfo.announceForAccessibility).mockClear();
  await signIn('trying@example.com');
  const { user } = renderApp(<MbtiChat />);
  await waitFor(() => expect(say).toHaveBeenCalledWith(expect.stringContaining('short questions for you')));
  await user.type(screen.getByLabelText('Type your answer...'), 'the first');
  await user.press(screen.getByRole('button', { name: 'Send' }));
  // The two calls are the first question and the next. Her answer was added between them, so by
  // now it would have been announced if it were going to be.
  await waitFor(() => expect(say).toHaveBeenCalledTimes(2));
  expect(say).not.toHaveBeenCalledWith('the first');
});

it('goes on with the next question when the answer to hers got lost', async () => {
  await signIn('trying@example.com');
  const { user } = renderApp(<MbtiChat />);
  await screen.findByText(/short questions for you/);
  const field = screen.getByLabelText('Type your answer...');
  const say = async (text: string) => {
    await user.type(field, text);
    await user.press(screen.getByRole('button', { name: 'Send' }));
  };
  const questions = () => screen.getAllByText(/\?$/).length;
  const before = questions();

  service.test.fail({ method: 'POST', path: '/esoteric/mbti/*', loseAnswer: true });
  await say('The first');
  await waitFor(() => expect(questions()).toBe(before + 1));
  expect(field).toHaveDisplayValue('');

  // Now the start that looks whether her answer arrived fails too, so the chat cannot tell and
  // reports a failure. The session is then unset, and the next "Send" fetches the test as it
  // stands instead of sending the text again.
  service.test.fail({ method: 'POST', path: '/esoteric/mbti/*', loseAnswer: true });
  service.test.fail({ method: 'POST', path: '/esoteric/mbti/start', status: 503 });
  await say('The second');
  expect(await screen.findByText('Could not send message. Try again.')).toBeOnTheScreen();
  await user.press(screen.getByRole('button', { name: 'Send' }));
  await waitFor(() => expect(questions()).toBe(before + 2)); // and nothing was said to the new one
});
