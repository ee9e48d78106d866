import { apiClient } from '@ambrel/api-client';
import { screen, waitFor } from '@testing-library/react-native';
import type { AxiosAdapter } from 'axios';

import { picturePicker } from '@/platform/picturePicker';
import { signIn, startLocalService } from '@/testing/localService';
import { renderApp } from '@/testing/renderApp';
import { SmartLogScreen } from './SmartLogScreen';

const service = startLocalService();

jest.mock('@/platform/picturePicker', () => ({ picturePicker: { fromLibrary: jest.fn() } }));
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
  const press = (name: string) => view.user.press(screen.getByRole('button', { name }));
  const attach = async (name: string) => {
    const uri = `data:image/png;base64,${btoa(`\x89PNG\r\n\x1a\n${name}`)}`;
    jest.mocked(picturePicker.fromLibrary).mockResolvedValueOnce({ uri, name, type: 'image/png' });
    await waitFor(() => expect(screen.getByRole('button', { name: 'Attach photo' })).toBeEnabled());
    await press('Attach photo');
  };
  return { ...view, say, press, attach, field };
}

/** Lets no photo arrive until she has done something else. */
function holdUploads(): () => void {
  const send = apiClient.defaults.adapter as AxiosAdapter;
  let letThrough = () => {};
  const isOpen = new Promise<void>((resolve) => (letThrough = resolve));
  apiClient.defaults.adapter = async (config) => {
    if (config.url?.endsWith('/upload-photo')) await isOpen;
    return send(config);
  };
  return () => {
    apiClient.defaults.adapter = send;
    letThrough();
  };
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

it('sends neither a photo that she removes while it uploads, nor a message whose chat she leaves', async () => {
  const { say, press, attach } = await openChat();
  await attach('IMG_1.png');
  await attach('IMG_2.png');
  let letThrough = holdUploads();
  await say('I feel calm');
  await press('Remove image 1');
  letThrough();
  expect(await screen.findByText('Logged moods')).toBeOnTheScreen();
  expect(writes('/message')[0]?.body).toMatchObject({ imageUrls: [expect.any(String)] });
  expect(screen.getAllByLabelText(/^Attached photo/)).toHaveLength(1);

  await attach('IMG_3.png');
  letThrough = holdUploads();
  await say('I feel sad');
  await press('New chat');
  await press('Start new');
  letThrough();
  await waitFor(() => expect(writes('/upload-photo')).toHaveLength(3));
  await say('I slept well');
  await waitFor(() => expect(writes('/message')).toHaveLength(2));
  expect(writes('/message')[1]?.body).toEqual({ content: 'I slept well' });
});

it('goes on while it is closed, and ends with her session', async () => {
  const { say, user, field, unmount } = await openChat();
  await say('I have a headache');
  await user.type(field, 'And then');
  unmount();
  const again = renderApp(<SmartLogScreen />);
  expect(await screen.findByText('Logged symptoms')).toBeOnTheScreen();
  expect(screen.getByText('I have a headache')).toBeOnTheScreen();
  expect(screen.getByLabelText('Type your message')).toHaveDisplayValue('And then');
  again.unmount();

  await signIn('trying@example.com');
  await apiClient.post('/gdpr/ai-consent/accept');
  renderApp(<SmartLogScreen />);
  expect(await screen.findByLabelText('Type your message')).toHaveDisplayValue('');
  expect(screen.queryByText('I have a headache')).toBeNull();
});

it('gives back a message that did not arrive', async () => {
  const { say, attach, field } = await openChat();
  service.test.fail({ method: 'POST', path: '/ai/smart-log/message', status: 500 });
  service.test.fail({ method: 'POST', path: '/ai/smart-log/message/sync', status: 500 });
  await attach('IMG_1.png');
  await say('I have a headache');
  expect(await screen.findByText('Could not process message')).toBeOnTheScreen();
  expect(field).toHaveDisplayValue('I have a headache');
  expect(screen.getByRole('button', { name: 'Remove image 1' })).toBeOnTheScreen();
});

it('sends her to the settings without her consent', async () => {
  await signIn('longtime@example.com');
  const { getPathname } = renderApp(<SmartLogScreen />);
  await waitFor(() => expect(getPathname()).toBe('/(app)/(tabs)/profile'));
  expect(writes('/ai/smart-log')).toEqual([]);
});
