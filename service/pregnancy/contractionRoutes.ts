/*
 * Times contractions within a session. They live as an array inside the session's row, so starting
 * or stopping one writes the whole row back with a new array. A null endedAt marks what still
 * runs, for a session as for a contraction, and ending a session also stops the contractions still
 * open in it.
 */
import { randomUUID } from 'node:crypto';

import type { Contraction, ContractionSession } from '@ambrel/api-client';

import { own, refuse, routes, type Call } from '../http';
import { table } from '../store';
import { latestPregnancyId } from './pregnancies';
import { activeSession, requestedSession, endedSessions, runningSession, type Session } from './sessions';

export const contractionSessions = table<ContractionSession & Session>('contraction-sessions');

export function contractionRoutes() {
  return routes()
    .get('/pregnancy/contractions/active', (call) =>
      call.json(activeSession(call, contractionSessions) ?? null),
    )
    .get('/pregnancy/contractions/sessions', (call) => call.json(endedSessions(call, contractionSessions)))
    .post('/pregnancy/contractions/start-session', (call) => {
      // A running session is taken up again instead of a second one being created, which keeps at
      // most one active in the pregnancy. It is put back unchanged and answered with 201 like a
      // new one.
      const session = activeSession(call, contractionSessions) ?? {
        id: randomUUID(),
        pregnancyId: latestPregnancyId(call),
        startedAt: nowOf(call),
        endedAt: null,
        contractions: [],
      };
      return call.json(own(call, contractionSessions).put(session.id, session), 201);
    })
    .post('/pregnancy/contractions/:id/start', (call) => {
      // An ended session is refused with 409 here, so no contraction can begin after the end.
      const session = runningSession(call, contractionSessions);
      const running = session.contractions.find(({ endedAt }) => endedAt === null);
      if (running) return call.json(running); // a double tap starts one

      const contraction = { id: randomUUID(), startedAt: nowOf(call), endedAt: null, durationSeconds: null };
      save(call, session, [...session.contractions, contraction]);
      return call.json(contraction, 201);
    })
    .patch('/pregnancy/contractions/:id/stop/:contractionId', (call) => {
      // Unlike the start, this accepts an ended session: a stop that arrives after the end gets
      // the contraction as the end left it, not a 409.
      const session = requestedSession(call, contractionSessions);
      const contraction = session.contractions.find(({ id }) => id === call.req.param('contractionId'));
      if (!contraction) return refuse(404, 'There is no such contraction');

      const stopped = stop(contraction, nowOf(call));
      save(
        call,
        session,
        session.contractions.map((other) => (other === contraction ? stopped : other)),
      );
      return call.json(stopped);
    })
    .patch('/pregnancy/contractions/:id/end', (call) => {
      const session = requestedSession(call, contractionSessions);
      // A repeated end answers with the stored session, so the first end time stands.
      if (session.endedAt) return call.json(session);

      const endedAt = nowOf(call);
      // One time serves the session and what still runs in it, so an open contraction ends exactly
      // with its session. Those stopped earlier come back from stop unchanged.
      const contractions = session.contractions.map((contraction) => stop(contraction, endedAt));
      return call.json(own(call, contractionSessions).put(session.id, { ...session, contractions, endedAt }));
    });
}

const nowOf = (call: Call) => call.var.service.now().toISOString();

const save = (call: Call, session: ContractionSession & Session, contractions: Contraction[]) =>
  own(call, contractionSessions).put(session.id, { ...session, contractions });

/** One that has been stopped keeps its length. */
function stop(contraction: Contraction, endedAt: string): Contraction {
  if (contraction.endedAt) return contraction;
  // Milliseconds rounded to whole seconds: from 10:00:00.000 to 10:01:02.600 are 62600, which
  // gives 63.
  const durationSeconds = Math.round((Date.parse(endedAt) - Date.parse(contraction.startedAt)) / 1000);
  return { ...contraction, endedAt, durationSeconds };
}
