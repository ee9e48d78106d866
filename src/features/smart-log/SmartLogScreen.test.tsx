import { screen, waitFor } from '@testing-library/react-native';

import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { SmartLogScreen } from './SmartLogScreen';

const service = startLocalService();

jest.mock('@/platform/audio', () => ({ useRecorder: jest.fn(), playSound: jest.fn() }));

const writes = (part: string) => service.test.requests.filter(({ path }) => path.includes(part));

async function openChat() {
  await signIn('tracking@example.com');
  const view = renderApp(<SmartLogScreen />);
  const field = await screen.findByLabelText('Type your message');
  const say = async (text: string) => {
    await view.user.type(field, text);
    await view.user.press(screen.getByRole('button', { name: 'Send' }));
  };
  return { ...view, say };
}

it('shows what was logged as a card, once, with the answer below it', async () => {
  const { say } = await openChat();
  await say('I have a headache');
  expect(await screen.findByText('Logged symptoms')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(/▂/)).toBeNull());
  expect(await screen.findAllByRole('button', { name: 'Play audio' })).toHaveLength(1);
  expect(screen.getAllByText('Logged symptoms')).toHaveLength(1);
});

it('takes the answer in one piece when the message could not be queued', async () => {
  const { say } = await openChat();
  service.test.fail({ method: 'POST', path: '/ai/smart-log/message', status: 500 });
  await say('I have a headache');
  expect(await screen.findByText('Logged symptoms')).toBeOnTheScreen();
  expect(writes('/message/sync')).toHaveLength(1);
});

it('begins a new conversation about no day in particular', async () => {
  const { say, user } = await openChat();
  await say('Yesterday I had a headache');
  await screen.findByText('Logged symptoms');
  await user.press(screen.getByRole('button', { name: 'New chat' }));
  await user.press(screen.getByRole('button', { name: 'Start new' }));
  await say('I slept well');
  await waitFor(() => expect(writes('/ai/smart-log/message')).toHaveLength(2));
  expect(writes('/ai/smart-log/message').at(-1)?.body).toEqual({ content: 'I slept well' });
});

it('sends her to the settings without her consent', async () => {
  await signIn('longtime@example.com');
  const { getPathname } = renderApp(<SmartLogScreen />);
  await waitFor(() => expect(getPathname()).toBe('/(app)/(tabs)/profile'));
  expect(writes('/ai/smart-log')).toEqual([]);
});
