import { useQueryClient, type QueryClient } from '@tanstack/react-query';
import { AxiosError, isAxiosError } from 'axios';
import { useState } from 'react';

import { streamingFetch } from '@/platform/streamingFetch';
import { refreshAfter } from '../changes';
import { apiClient, getBaseUrl } from '../client';
import { getAuthToken } from '../requestContext';
import { readEvents } from '../eventStream';
import { path } from '../path';
import type { SmartLogMessageRequest, ToolAction } from './smartLog';

const JOB_TIME_LIMIT_MS = 5_000;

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
  | { type: 'date_change'; date: string }
  | { type: 'done'; suggestions: string[]; conversationId: string }
  | { type: 'error'; message: string };

export interface SmartLogSendResult {
  ok: boolean;
  /** All of it, once it has arrived whole. */
  answer?: Pick<SmartLogAnswer, 'streamingText' | 'toolActions'>;
  /**
   * "transport": the service never got the message, it may be sent in another way. "enqueued": it has the message, only
   * the live answer was lost. "terminal": the send is over.
   */
  reason?: 'terminal' | 'transport' | 'enqueued';
  statusCode?: number;
  message?: string;
}

/** The answer as far as it has come. */
export interface SmartLogAnswer {
  status: 'idle' | 'queued' | 'processing' | 'done' | 'error';
  streamingText: string;
  toolActions: ToolAction[];
  position: number;
  suggestions: string[];
  conversationId?: string;
  targetDate?: string;
  errorMessage?: string;
  errorStatusCode?: number;
}

export interface SmartLogStreamState extends SmartLogAnswer {
  /** Never fails: every failure ends in a result. One send at a time. */
  sendMessage: (request: SmartLogMessageRequest) => Promise<SmartLogSendResult>;
  /** Forgets the answer and stops the one that is coming. The next message continues the conversation and its day. */
  reset: () => void;
  /** Forgets the conversation and its day, too: the next message begins a new one, about today. */
  startAnew: () => void;
  setConversationId: (id: string | undefined) => void;
}

const NO_ANSWER: SmartLogAnswer = {
  status: 'idle',
  streamingText: '',
  toolActions: [],
  position: 0,
  suggestions: [],
};

const ABORTED: SmartLogSendResult = { ok: false, reason: 'terminal', message: 'aborted' };
const LOST_CONNECTION = 'Lost connection to the stream';

/** Sends her message to the assistant and follows its answer. Leaving the screen doesn't stop it. */
export function useSmartLogStream(): SmartLogStreamState {
  const cache = useQueryClient();
  const [answer, setAnswer] = useState(NO_ANSWER);
  const [actions] = useState(() => createSmartLogStream(cache, setAnswer));
  return { ...answer, ...actions };
}

function createSmartLogStream(cache: QueryClient, onChange: (answer: SmartLogAnswer) => void) {
  let answer = NO_ANSWER;
  let running: AbortController | undefined;

  function change(part: Partial<SmartLogAnswer>): void {
    answer = { ...answer, ...part };
    onChange(answer);
  }

  function reset(): void {
    running?.abort();
    running = undefined;
    change({ ...NO_ANSWER, errorMessage: undefined, errorStatusCode: undefined });
  }

  async function sendMessage(request: SmartLogMessageRequest): Promise<SmartLogSendResult> {
    reset();
    const { signal } = (running = new AbortController());
    change({ status: 'queued' });

    let job: SmartLogJob;
    try {
      job = (await apiClient.post('/ai/smart-log/message', request, { timeout: JOB_TIME_LIMIT_MS })).data;
    } catch (failure) {
      return signal.aborted || isAbandoned(failure) ? ABORTED : fail(refusal(failure));
    }

    const result = await follow(job, signal);
    if (!result.ok) refreshAfter(cache, 'day'); // the assistant may have written before the end
    return result;
  }

  async function follow({ jobId, position }: SmartLogJob, signal: AbortSignal): Promise<SmartLogSendResult> {
    if (signal.aborted) return ABORTED;
    change({ position });

    let result: SmartLogSendResult | undefined;
    try {
      const body = await openStream(jobId, signal);
      await readEvents<SmartLogStreamEvent>(body, (event) => {
        if (signal.aborted) return true;
        change(effectOf(event, answer));
        if (event.type === 'done') refreshAfter(cache, 'day');
        result = resultOf(event);
        return result !== undefined;
      });
    } catch (failure) {
      if (signal.aborted) return ABORTED;
      return fail({ reason: 'enqueued', message: messageOf(failure) || LOST_CONNECTION });
    }
    if (signal.aborted) return ABORTED;
    if (result?.ok) return { ok: true, answer };
    return result ?? fail({ reason: 'terminal', message: 'Stream ended unexpectedly' });
  }

  function fail(failure: Omit<SmartLogSendResult, 'ok'>): SmartLogSendResult {
    change({ status: 'error', errorMessage: failure.message, errorStatusCode: failure.statusCode });
    return { ok: false, ...failure };
  }

  const setConversationId = (conversationId: string | undefined) => change({ conversationId });

  const startAnew = () => {
    reset();
    change({ conversationId: undefined, targetDate: undefined });
  };

  return { sendMessage, reset, startAnew, setConversationId };
}

async function openStream(jobId: string, signal: AbortSignal): Promise<ReadableStream<Uint8Array>> {
  const token = getAuthToken();
  const response = await streamingFetch(getBaseUrl() + path`/ai/smart-log/stream/${jobId}`, {
    headers: { Accept: 'text/event-stream', ...(token && { Authorization: `Bearer ${token}` }) },
    signal,
  });
  if (!response.ok || !response.body) throw new Error(LOST_CONNECTION);
  return response.body;
}

function effectOf(event: SmartLogStreamEvent, answer: SmartLogAnswer): Partial<SmartLogAnswer> {
  switch (event.type) {
    case 'queued':
      return { position: event.position };
    case 'processing':
      return { status: 'processing' };
    case 'tool_call': {
      const action = { toolName: event.name, args: {}, result: event.result };
      return { toolActions: [...answer.toolActions, action] };
    }
    case 'text':
      return { streamingText: answer.streamingText + event.content };
    case 'date_change':
      return { targetDate: event.date };
    case 'done':
      return { status: 'done', suggestions: event.suggestions, conversationId: event.conversationId };
    case 'error':
      return { status: 'error', errorMessage: event.message };
    default:
      return {}; // from a service newer than this app
  }
}

function resultOf(event: SmartLogStreamEvent): SmartLogSendResult | undefined {
  if (event.type === 'done') return { ok: true };
  if (event.type === 'error') return { ok: false, reason: 'terminal', message: event.message };
  return undefined;
}

/** The session ended meanwhile. The message belongs to it and must not be sent in the next one. */
const isAbandoned = (failure: unknown): boolean =>
  isAxiosError(failure) && failure.code === AxiosError.ERR_CANCELED;

/** Only a 403 is final: she may not use the assistant. Anything else may be tried again in another way. */
function refusal(failure: unknown): Omit<SmartLogSendResult, 'ok'> {
  const statusCode = isAxiosError(failure) ? failure.response?.status : undefined;
  const message = messageOf(failure) || 'Failed to send message';
  return { reason: statusCode === 403 ? 'terminal' : 'transport', statusCode, message };
}

const messageOf = (failure: unknown): string => (failure instanceof Error ? failure.message : '');
