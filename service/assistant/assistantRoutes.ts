/*
 * Takes a message over HTTP, has converse answer it, and hands the answer back in one of two ways.
 * The sync route returns it at once. The other stores it as a list of events under a job id, and
 * the stream route plays that list to whoever asks for the id. The answer is thus complete, and
 * its conversation stored, before the first event is sent. Routes that take in text, photos or
 * voice, or give speech, check consent first; reading or discarding a conversation doesn't ask for
 * it.
 */
import { randomUUID } from 'node:crypto';

import type { SmartLogJob, SmartLogStreamEvent, SmartLogSyncReply } from '@ambrel/api-client';
import { AiConversationStatus, ConsentType, ttsBodySchema } from '@ambrel/domain';
import { streamSSE } from 'hono/streaming';
import { z } from 'zod';

import { body, form, own, refuse, routes, today, type Call } from '../http';
import { pictureFile, pictureLink, pictures } from '../pictures/pictures';
import { consentStatus } from '../settings/consents';
import { table } from '../store';
import { conversations, converse, messagesOf, type Answer } from './conversations';
import { hear, speak } from './speech';

/**
 * Without targetDate, converse falls back on the day that the conversation left in doubt, so a
 * default set here would hide that day.
 */
const messageSchema = z.object({
  content: z.string().min(1).max(5000),
  conversationId: z.string().optional(),
  imageUrl: z.url().optional(),
  imageUrls: z.array(z.url()).max(10).optional(),
  targetDate: z.iso.date().optional(),
});

/** Answers that wait for their listener. The work is done by then: a lost stream loses no entry. */
const jobs = table<SmartLogStreamEvent[]>('smart-log-jobs');

/**
 * Milliseconds after each event. A reply of 30 words makes 10 text events; with queued, processing
 * and done that is 13 pauses, about 0.4 seconds.
 */
const PAUSE_MS = 30;

export function assistantRoutes() {
  return routes()
    .post('/ai/smart-log/message', async (call) => {
      const request = await message(call);
      const jobId = randomUUID();
      // The work happens here, before the 202 goes out, so the job holds a finished answer and not
      // a task.
      const answer = converse(call, request);
      // The day she asked for, or else today, is what the answer's day is compared with, to decide
      // whether a date_change event is needed.
      own(call, jobs).put(jobId, eventsOf(answer, request.targetDate ?? today(call)));
      return call.json({ jobId, position: 1 } satisfies SmartLogJob, 202);
    })
    .get('/ai/smart-log/stream/:jobId', (call) => {
      const jobId = call.req.param('jobId');
      const events = own(call, jobs).get(jobId) ?? refuse(404, 'There is no such job');
      // A job can be fetched once. It is removed before the first event is written, so a second
      // request for the same id gets the 404 even if the first stream broke off. The local events
      // keep the list alive for this stream.
      own(call, jobs).remove(jobId);
      return streamSSE(call, async (stream) => {
        for (const event of events) {
          await stream.writeSSE({ data: JSON.stringify(event) });
          await stream.sleep(PAUSE_MS); // so that it can be watched as it comes
        }
      });
    })
    .post('/ai/smart-log/message/sync', async (call) => {
      const { text, toolActions, conversationId } = converse(call, await message(call));
      return call.json({ text, toolActions, conversationId } satisfies SmartLogSyncReply);
    })
    .get('/ai/smart-log/conversation/:id/messages', (call) => {
      const conversation = own(call, conversations).get(call.req.param('id'));
      if (!conversation) return refuse(404, 'There is no such conversation');
      return call.json({ status: conversation.status, messages: messagesOf(call, conversation) });
    })
    .delete('/ai/smart-log/session/:id', (call) => {
      const conversation = own(call, conversations).get(call.req.param('id'));
      if (!conversation) return refuse(404, 'There is no such conversation');
      const status = AiConversationStatus.DISCARDED;
      // The messages stay stored and readable. Since converse goes on only with an ACTIVE
      // conversation, a later message with this id starts a new one under a new id.
      own(call, conversations).put(conversation.id, { ...conversation, status });
      return call.body(null, 204);
    })
    .post('/ai/smart-log/upload-photo', async (call) => {
      askConsent(call);
      const { photo } = await form(call, z.object({ photo: pictureFile }));
      // When a message comes with links to photos, converse keeps only the last part of each
      // link's path as the picture's id.
      const name = { owner: call.var.account.id, id: randomUUID() };
      own(call, pictures).put(name.id, photo);
      return call.json({ imageUrl: pictureLink(call, name) }, 201);
    })
    .post('/ai/smart-log/transcribe-voice', async (call) => {
      askConsent(call);
      const { audio } = await form(call, z.object({ audio: z.file().max(25_000_000) }));
      return call.json({ text: await hear(audio) });
    })
    .post('/ai/smart-log/tts', async (call) => {
      askConsent(call);
      await body(call, ttsBodySchema);
      return call.body(new Uint8Array(speak()), 200, { 'Content-Type': 'audio/mpeg' });
    });
}

/** Nothing that she says goes to the assistant before she has allowed it. */
function askConsent({ var: { service, account } }: Call): void {
  const { hasConsent } = consentStatus(service, account.id, ConsentType.AI_PROCESSING);
  // Callers go on without looking at a result, so this relies on refuse throwing.
  if (!hasConsent) refuse(403, 'Allow the assistant in the settings first');
}

/**
 * Consent comes before the body is read, so a request that lacks both consent and valid content is
 * refused for the consent.
 */
function message(call: Call) {
  askConsent(call);
  return body(call, messageSchema);
}

/** The answer as it would come from someone who is typing it. */
function eventsOf({ text, toolActions, suggestions, day, conversationId }: Answer, lastDay: string) {
  // The order matters to the listener: a change of day comes before the tool calls that belong to
  // it, and done comes last with the conversationId that her next message needs.
  const events: SmartLogStreamEvent[] = [
    { type: 'queued', position: 1 },
    { type: 'processing' },
    ...(day === lastDay ? [] : [{ type: 'date_change', date: day } as const]),
    ...toolActions.map(({ toolName, result }) => ({ type: 'tool_call', name: toolName, result }) as const),
    ...wordsOf(text).map((content) => ({ type: 'text', content }) as const),
    { type: 'done', suggestions, conversationId },
  ];
  return events;
}

/**
 * Up to three words at a time, each with the space after it, so that the pieces can simply be
 * joined: "You had heavy bleeding today" gives "You had heavy " and "bleeding today". A blank text
 * gives no pieces.
 */
const wordsOf = (text: string): string[] => text.match(/(?:\S+\s*){1,3}/g) ?? [];
