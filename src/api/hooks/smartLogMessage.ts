import { streamingFetch } from '@/platform/streamingFetch';
import { refreshAfter } from '../changes';
import { apiClient, getBaseUrl } from '../client';
import { readEvents } from '../eventStream';
import { getHttpStatus } from '../httpStatus';
import { path } from '../path';
import { queryClient } from '../queryCache';
import { AI_CONSENT_KEY } from '../queryKeys';
import { day, list, number, optional, or, record, text, type Reader } from '../records';
import { getAuthToken } from '../requestContext';
import { asReply, type SmartLogMessageRequest, type SmartLogSyncReply, type ToolAction } from './smartLog';

const JOB_TIME_LIMIT_MS = 5_000;
const ANSWER_TIME_LIMIT_MS = 120_000; // a connection can die without a word
const STILL_WRITING_MS = 15_000;

export interface SmartLogJob {
  jobId: string;
  /** Its place in the service's queue. */
  position: number;
}

export type SmartLogStreamEvent =
  | { type: 'queued'; position: number }
  | { type: 'processing' }
  | { type: 'tool_call'; name: string; result: string }
  | { type: 'text'; content: string }
  | { type: 'date_change'; date?: string }
  | { type: 'done'; suggestions: string[]; conversationId?: string }
  | { type: 'error'; message: string };

/** What events of any type can hold. */
const asEvent = record<Record<string, unknown>>({
  position: or(number, 0),
  name: or(text, ''),
  result: or(text, ''),
  content: or(text, ''),
  date: optional(day),
  suggestions: list(text),
  conversationId: optional(text),
  message: or(text, ''),
}) as Reader<SmartLogStreamEvent | null>;

/** The assistant's answer as far as it has come. */
export interface SmartLogAnswer {
  toolActions: ToolAction[];
  text: string;
  suggestions: string[];
  conversationId?: string;
  /** The day that the assistant logs for from now on, where it is another one. */
  targetDate?: string;
}

/** How a message to the assistant ends. */
export type SmartLogOutcome =
  | { end: 'answered'; answer: SmartLogAnswer }
  /** The service has it, or may have it. Sent once more, it could stand in her diary twice. */
  | { end: 'unanswered' }
  /** The assistant gave up on it. */
  | { end: 'failed'; message: string }
  /** The service said no. With 403 she may not use the assistant. */
  | { end: 'refused'; status: number }
  /** It never left the phone. */
  | { end: 'unsent' };

export const NO_ANSWER: SmartLogAnswer = { toolActions: [], text: '', suggestions: [] };

/** Sends her message to the assistant, and hands on its answer while it comes. Never fails: every failure is an outcome. */
export async function sendSmartLogMessage(
  request: SmartLogMessageRequest,
  onAnswer: (answer: SmartLogAnswer) => void,
): Promise<SmartLogOutcome> {
  let outcome = await post<SmartLogJob>({
    url: '/ai/smart-log/message',
    request,
    timeout: JOB_TIME_LIMIT_MS,
    take: ({ jobId }) => follow(jobId, onAnswer),
  });
  // Only what was refused may go out by the other road: all else could be written down by now.
  if (outcome.end === 'refused' && outcome.status !== 403) {
    outcome = await post<SmartLogSyncReply>({
      url: '/ai/smart-log/message/sync',
      request,
      take: (reply) => ({ end: 'answered', answer: { ...NO_ANSWER, ...asReply(reply) } }),
    });
  }

  if (outcome.end === 'refused' && outcome.status === 403) {
    void queryClient.invalidateQueries({ queryKey: AI_CONSENT_KEY }); // withdrawn on another device
  } else if (outcome.end !== 'unsent') refreshAfter(queryClient, 'day'); // it may have written before it failed
  // Or it writes only now. Who doesn't find it in her diary tells it once more.
  if (outcome.end === 'unanswered') setTimeout(() => refreshAfter(queryClient, 'day'), STILL_WRITING_MS);
  return outcome;
}

interface Post<Reply> {
  url: string;
  request: SmartLogMessageRequest;
  timeout?: number;
  take: (reply: Reply) => SmartLogOutcome | Promise<SmartLogOutcome>;
}

async function post<Reply>({ url, request, timeout, take }: Post<Reply>): Promise<SmartLogOutcome> {
  let hasLeft = false;
  const onUploadProgress = () => {
    hasLeft = true;
  };
  try {
    return await take((await apiClient.post<Reply>(url, request, { timeout, onUploadProgress })).data);
  } catch (failure) {
    const status = getHttpStatus(failure);
    if (status === 504) return { end: 'unanswered' }; // a proxy gave up waiting: the service may still be writing
    if (status !== undefined) return { end: 'refused', status };
    return { end: hasLeft ? 'unanswered' : 'unsent' };
  }
}

async function follow(jobId: string, onAnswer: (answer: SmartLogAnswer) => void): Promise<SmartLogOutcome> {
  let answer = NO_ANSWER;
  let outcome: SmartLogOutcome | undefined;
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), ANSWER_TIME_LIMIT_MS);
  try {
    await readEvents(await openStream(jobId, limit.signal), (sent) => {
      const event = asEvent(sent);
      if (!event) return false;
      if (event.type === 'error') outcome = { end: 'failed', message: event.message };
      else {
        answer = { ...answer, ...newIn(event, answer) };
        onAnswer(answer);
        if (event.type === 'done') outcome = { end: 'answered', answer };
      }
      return outcome !== undefined;
    });
  } catch {
    return { end: 'unanswered' };
  } finally {
    clearTimeout(timer);
  }
  return outcome ?? { end: 'unanswered' };
}

async function openStream(jobId: string, signal: AbortSignal): Promise<ReadableStream<Uint8Array>> {
  const token = getAuthToken();
  const response = await streamingFetch(getBaseUrl() + path`/ai/smart-log/stream/${jobId}`, {
    headers: { Accept: 'text/event-stream', ...(token && { Authorization: `Bearer ${token}` }) },
    signal,
  });
  if (!response.ok || !response.body) throw new Error('The answer is not to be had');
  return response.body;
}

function newIn(event: SmartLogStreamEvent, { toolActions, text }: SmartLogAnswer): Partial<SmartLogAnswer> {
  switch (event.type) {
    case 'tool_call':
      return { toolActions: [...toolActions, { toolName: event.name, args: {}, result: event.result }] };
    case 'text':
      return { text: text + event.content };
    case 'date_change':
      return event.date ? { targetDate: event.date } : {};
    case 'done':
      return { suggestions: event.suggestions, conversationId: event.conversationId };
    default:
      return {}; // its place in the queue, or something from a service newer than this app
  }
}
