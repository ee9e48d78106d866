/*
 * Runs conversations against a local service and checks two promises: which day a message is
 * about, and that her messages neither vanish nor double. Requests are read back from the
 * service's record, what she sees from the chat's state.
 */
import { apiClient } from '@ambrel/api-client';
import { addDays, addToDay, formatDate } from '@ambrel/domain';
import { AxiosError, type AxiosAdapter } from 'axios';

import { signIn, startLocalService } from '@/testing/localService';
import { createConversation } from './conversation';

const service = startLocalService();
beforeEach(() => signIn('tracking@example.com'));
afterEach(() => jest.useRealTimers());

const sent = () => service.test.requests.filter(({ path }) => path === '/ai/smart-log/message');

it('speaks of yesterday until midnight, and not of the day before from then on', async () => {
  const chat = createConversation();
  await chat.send('Yesterday I had a headache');
  chat.setText('My back hu');
  await chat.send('And cramps'); // a suggestion
  expect(chat.getState().text).toBe('My back hu');
  // The clock moves one day ahead, so the day named earlier no longer counts.
  jest.useFakeTimers({ now: addDays(new Date(), 1), advanceTimers: true });
  await chat.send('My period started');

  // Two days back from the shifted clock is yesterday as seen when the first two messages were
  // sent.
  const yesterday = addToDay(formatDate(new Date()), -2);
  // The first message goes out before any day is named, the second carries the day from the first
  // answer, the third comes after midnight.
  expect(sent().map(({ body }) => (body as { targetDate?: string }).targetDate)).toEqual([
    undefined,
    yesterday,
    undefined,
  ]);
});

it('brings back a message once, whether it has arrived without an answer or may not have', async () => {
  const chat = createConversation();
  await chat.send('I feel calm');
  service.test.fail({ method: 'GET', path: '/ai/smart-log/stream/*', status: 500 });
  jest.useFakeTimers({ advanceTimers: true }); // what is looked at again later doesn't outlive the test
  await chat.send('I slept badly');
  jest.useRealTimers();
  await chat.restore();
  expect(hers(chat)).toEqual(['I feel calm', 'I slept badly']);

  const exchange = apiClient.defaults.adapter as AxiosAdapter;
  // Reports a sent byte before timing out, so the message may have arrived. That yields a notice
  // instead of giving the text back.
  apiClient.defaults.adapter = async (config) => {
    config.onUploadProgress?.({ loaded: 1, bytes: 1, lengthComputable: false });
    throw new AxiosError('timeout exceeded', AxiosError.ECONNABORTED, config);
  };
  jest.useFakeTimers({ advanceTimers: true });
  const notice = await chat.send('I have cramps');
  jest.useRealTimers();
  // The client is shared, so its own adapter must return before restore uses it.
  apiClient.defaults.adapter = exchange;
  expect(notice).toEqual({ type: 'info', message: 'Message received — still processing…' });
  expect(chat.getState().text).toBe(''); // sent again, it could be written down twice
  // The service lacks this message, so restore has to keep it; the second call shows that it isn't
  // added twice.
  await chat.restore();
  await chat.restore();
  expect(hers(chat)).toEqual(['I feel calm', 'I slept badly', 'I have cramps']);
});

const hers = (chat: ReturnType<typeof createConversation>) =>
  chat
    .getState()
    .items.flatMap((item) => (item.type === 'message' && item.role === 'user' ? item.content : []));
