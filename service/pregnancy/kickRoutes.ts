/*
 * Counts movements in a session that has a target number and a target time. Start takes up the
 * running session or creates one, each kick writes the row back with the count raised, and end
 * sets endedAt. Reaching the target sets completed but ends nothing: the session runs on, and
 * further kicks still count.
 */
import { randomUUID } from 'node:crypto';

import type { KickSession } from '@ambrel/api-client';
import { kickCounterStartSchema } from '@ambrel/domain';

import { body, own, routes } from '../http';
import { table } from '../store';
import { latestPregnancyId } from './pregnancies';
import { activeSession, requestedSession, endedSessions, runningSession, type Session } from './sessions';

export const kickSessions = table<KickSession & Session>('kick-sessions');

export function kickRoutes() {
  return routes()
    .get('/pregnancy/kick-counter/active', (call) => call.json(activeSession(call, kickSessions) ?? null))
    .get('/pregnancy/kick-counter/sessions', (call) => call.json(endedSessions(call, kickSessions)))
    .post('/pregnancy/kick-counter/start', async (call) => {
      // ten movements within two hours are the usual sign that all is well
      const { targetCount = 10, targetMinutes = 120 } = await body(call, kickCounterStartSchema);
      // The targets above matter only for a new session; a running one keeps its own.
      const session = activeSession(call, kickSessions) ?? {
        id: randomUUID(),
        pregnancyId: latestPregnancyId(call),
        startedAt: call.var.service.now().toISOString(),
        endedAt: null,
        kickCount: 0,
        targetCount,
        targetMinutes,
        completed: false,
      };
      return call.json(own(call, kickSessions).put(session.id, session), 201);
    })
    .patch('/pregnancy/kick-counter/:id/kick', (call) => {
      const session = runningSession(call, kickSessions);
      const kickCount = session.kickCount + 1;
      // Worked out from the new count: with a target of 10 the ninth kick gives false, the tenth
      // and later ones true.
      const completed = kickCount >= session.targetCount;
      return call.json(own(call, kickSessions).put(session.id, { ...session, kickCount, completed }));
    })
    .patch('/pregnancy/kick-counter/:id/end', (call) => {
      const session = requestedSession(call, kickSessions);
      if (session.endedAt) return call.json(session); // her tap and the end of the time may both arrive

      // a phone that was off until the next day doesn't make the session last that long
      const timeIsUp = Date.parse(session.startedAt) + session.targetMinutes * 60_000;
      // The earlier of the two times: for 120 minutes from 20:00, an end sent at 21:10 is kept,
      // and one sent at 8:00 the next day becomes 22:00.
      const endedAt = new Date(Math.min(timeIsUp, call.var.service.now().getTime())).toISOString();
      return call.json(own(call, kickSessions).put(session.id, { ...session, endedAt }));
    });
}
