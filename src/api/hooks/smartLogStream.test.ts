import { ApiProvider, apiClient, useCalendarDays, useDailyLog, useSmartLogStream } from '@ambrel/api-client';
import { formatDate } from '@ambrel/domain';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { streamingFetch } from '@/platform/streamingFetch';
import { signIn, startLocalService } from '@/testing/localService';

const service = startLocalService();
const today = formatDate(new Date());

beforeEach(async () => {
  await signIn('tracking@example.com');
  await apiClient.post('/gdpr/ai-consent/accept');
});

const render = <Result>(hooks: () => Result) => renderHook(hooks, { wrapper: ApiProvider }).result;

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

it('reads an answer whose characters are split between chunks, and skips lines without an event', async () => {
  const noise =
    'data: {"type":"text",\n: still here\ndata:{"type":"text","content":"no blank"}\ndata: {"type":"new"}\n';
  changeStream((answer) => answer.replaceAll('\n\n', `\r\n${noise}\n`));
  const chat = render(useSmartLogStream);

  const result = await act(() =>
    chat.current.sendMessage({ content: 'Cramps, and my temperature was 36.6 yesterday' }),
  );
  expect(result).toMatchObject({ ok: true });
  expect(chat.current).toMatchObject({
    status: 'done',
    position: 1,
    streamingText: 'Saved for **yesterday**: cramps and 36.6 °C.',
    toolActions: [{ toolName: 'log_symptoms', args: {} }, { toolName: 'log_temperature' }],
    conversationId: expect.any(String),
    targetDate: expect.any(String),
  });
});

it('shows what was written even when the answer ends too early', async () => {
  changeStream((answer) => answer.slice(0, answer.lastIndexOf('\n\n'))); // all but the line feed after "done"
  const screen = render(() => ({
    chat: useSmartLogStream(),
    log: useDailyLog(today),
    calendar: useCalendarDays({ startDate: today, endDate: today }),
  }));
  await waitFor(() => expect(screen.current.calendar.data).toHaveLength(1));

  const result = await act(() =>
    screen.current.chat.sendMessage({ content: 'My period started, heavy bleeding' }),
  );
  expect(result).toEqual({ ok: false, reason: 'terminal', message: 'Stream ended unexpectedly' });
  expect(screen.current.chat.status).toBe('error');
  await waitFor(() => expect(screen.current.log.data?.isPeriodStart).toBe(true));
  await waitFor(() => expect(screen.current.calendar.data?.[0]?.dayOfCycle).toBe(1));
});

it.each([
  ['she may not use the assistant', 'POST', '/ai/smart-log/message', 403, 'terminal'],
  ['the service never took the message', 'POST', '/ai/smart-log/message', 500, 'transport'],
  ['only the answer is lost', 'GET', '/ai/smart-log/stream/*', 401, 'enqueued'],
])('fails with a reason of its own when %s', async (_case, method, path, status, reason) => {
  service.test.fail({ method, path, status });
  const chat = render(useSmartLogStream);
  const result = await act(() => chat.current.sendMessage({ content: 'I feel calm' }));
  expect(result).toMatchObject({ ok: false, reason });
  expect(chat.current).toMatchObject({ status: 'error', errorMessage: result.message });
});

it('shows no late answer of the last chat in a new one', async () => {
  service.test.fail({ method: 'POST', path: '/ai/smart-log/message', delayMs: 50 });
  const chat = render(useSmartLogStream);

  let first: ReturnType<typeof chat.current.sendMessage>;
  act(() => {
    first = chat.current.sendMessage({ content: 'I feel calm' });
  });
  act(() => chat.current.reset());
  expect(await act(() => first)).toEqual({ ok: false, reason: 'terminal', message: 'aborted' });
  expect(chat.current).toMatchObject({ status: 'idle', streamingText: '' });
});
