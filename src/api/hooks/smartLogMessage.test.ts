import {
  ApiProvider,
  apiClient,
  sendSmartLogMessage,
  useCalendarDays,
  useDailyLog,
  type SmartLogAnswer,
} from '@ambrel/api-client';
import { formatDate } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { AxiosError, type AxiosAdapter } from 'axios';

import { streamingFetch } from '@/platform/streamingFetch';
import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();
const today = formatDate(new Date());

beforeEach(async () => {
  await signIn('tracking@example.com');
  await apiClient.post('/gdpr/ai-consent/accept');
});

afterEach(() => jest.useRealTimers());

/** Nothing that the clock still holds afterwards outlives the test. */
function send(content: string) {
  jest.useFakeTimers({ advanceTimers: true });
  return sendSmartLogMessage({ content }, () => {});
}

/** Changes the answer on its way, and hands it on byte by byte: every "°" arrives in two halves. */
function changeStream(change: (answer: string) => string): void {
  const open = jest.mocked(streamingFetch).getMockImplementation()!;
  jest.mocked(streamingFetch).mockImplementationOnce(async (...request) => {
    const response = await open(...request);
    const bytes = Buffer.from(change(await new Response(response.body).text()));
    const body = new ReadableStream({
      start(stream) {
        for (const byte of bytes) stream.enqueue(new Uint8Array([byte]));
        stream.close();
      },
    });
    return { ok: true, body } as typeof response;
  });
}

it('reads an answer whose characters are split between chunks, skips lines without an event, and misses nothing that is absent', async () => {
  const noise =
    'data: {"type":"text",\n: still here\ndata:{"type":"text","content":"no blank"}\ndata: {"type":"new"}\ndata: {"type":"text"}\n';
  const withoutSuggestions = (answer: string) => answer.replace(/"suggestions":\[[^\]]*\],?/, '');
  changeStream((answer) => withoutSuggestions(answer).replaceAll('\n\n', `\r\n${noise}\n`));
  const heard: SmartLogAnswer[] = [];
  const outcome = await sendSmartLogMessage(
    { content: 'Cramps, and my temperature was 36.6 yesterday' },
    (answer) => heard.push(answer),
  );
  const answer = {
    text: 'Saved for **yesterday**: cramps and 36.6 °C.',
    suggestions: [],
    toolActions: [{ toolName: 'log_symptoms', args: {} }, { toolName: 'log_temperature' }],
    conversationId: expect.any(String),
    targetDate: expect.any(String),
  };
  expect(outcome).toMatchObject({ end: 'answered', answer });
  expect(heard.at(-1)).toMatchObject(answer);
});

it('shows what was written even when the answer ends too early', async () => {
  changeStream((answer) => answer.slice(0, answer.lastIndexOf('\n\n'))); // all but the line feed after "done"
  const { result: screen } = renderHook(
    () => ({ log: useDailyLog(today), calendar: useCalendarDays({ startDate: today, endDate: today }) }),
    { wrapper: ApiProvider },
  );
  await waitFor(() => expect(screen.current.calendar.data).toHaveLength(1));

  expect(await send('My period started, heavy bleeding')).toEqual({ end: 'unanswered' });
  await waitFor(() => expect(screen.current.log.data?.isPeriodStart).toBe(true));
  await waitFor(() => expect(screen.current.calendar.data?.[0]?.dayOfCycle).toBe(1));
});

const QUEUE = { method: 'POST', path: '/ai/smart-log/message' };
const AT_ONCE = { method: 'POST', path: '/ai/smart-log/message/sync' };

it.each([
  ['she may not use the assistant', [{ ...QUEUE, status: 403 }], { end: 'refused', status: 403 }, 0],
  ['the queue refuses it', [{ ...QUEUE, status: 500 }], { end: 'answered' }, 1],
  ['a proxy answers in its place', [{ ...QUEUE, webPage: true }], { end: 'answered' }, 1],
  [
    'everything refuses it',
    [QUEUE, AT_ONCE].map((road) => ({ ...road, status: 500 })),
    { end: 'refused' },
    0,
  ],
  ['there is no connection', [{ ...QUEUE, drop: true }], { end: 'unsent' }, 0],
  ['a gateway gives up waiting', [{ ...QUEUE, status: 504 }], { end: 'unanswered' }, 0],
  [
    'only the answer is lost',
    [{ method: 'GET', path: '/ai/smart-log/stream/*', status: 401 }],
    { end: 'unanswered' },
    1,
  ],
])('when %s', async (_case, faults, outcome, timesWritten) => {
  faults.forEach((fault) => service.test.fail(fault));
  expect(await send('Note: call the doctor')).toMatchObject(outcome);
  expect(await notes()).toEqual(Array(timesWritten).fill('call the doctor'));
});

it.each(['/ai/smart-log/message', '/ai/smart-log/message/sync'])(
  'writes a message once whose answer from %s comes too late',
  async (url) => {
    if (url.endsWith('sync')) service.test.fail({ ...QUEUE, status: 500 });
    const exchange = apiClient.defaults.adapter as AxiosAdapter;
    apiClient.defaults.adapter = async (config) => {
      const answer = await exchange(config);
      if (config.url !== url) return answer;
      config.onUploadProgress!({ loaded: 1, bytes: 1, lengthComputable: false });
      throw new AxiosError('timeout exceeded', AxiosError.ECONNABORTED, config);
    };
    const outcome = await send('Note: call the doctor');
    apiClient.defaults.adapter = exchange;
    expect(outcome).toEqual({ end: 'unanswered' });
    expect(await notes()).toEqual(['call the doctor']);
  },
);

it('shows what is written down only after she was told to wait', async () => {
  const { result: log } = renderHook(() => useDailyLog(today), { wrapper: ApiProvider });
  await waitFor(() => expect(log.current.data).toMatchObject({ notes: null }));
  const exchange = apiClient.defaults.adapter as AxiosAdapter;
  let write = () => Promise.resolve<unknown>(null);
  apiClient.defaults.adapter = async (config) => {
    write = () => exchange(config);
    config.onUploadProgress!({ loaded: 1, bytes: 1, lengthComputable: false });
    throw new AxiosError('timeout exceeded', AxiosError.ECONNABORTED, config);
  };
  const outcome = send('Note: call the doctor');
  apiClient.defaults.adapter = exchange;
  expect(await outcome).toEqual({ end: 'unanswered' });
  await write();
  await act(() => jest.advanceTimersByTime(20_000));
  await waitFor(() => expect(log.current.data).toMatchObject({ notes: 'call the doctor' }));
});

async function notes(): Promise<string[]> {
  const { data } = await apiClient.get(`/daily-logs/${today}`);
  return data?.notes?.split('\n') ?? [];
}
