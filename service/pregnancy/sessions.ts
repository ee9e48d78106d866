/*
 * Looks up sessions for the kick counter and the contraction timer alike. activeSession and
 * endedSessions search the latest pregnancy alone, while requestedSession and runningSession go by
 * the id in the path. The generic Row lets each caller get its own kind of session back.
 */
import { own, refuse, type Call } from '../http';
import type { Table } from '../store';
import { ofLatestPregnancy, type OfPregnancy } from './pregnancies';

/** Something that she counts or times for a while. At most one of a kind runs at a time. */
export interface Session extends OfPregnancy {
  startedAt: string;
  endedAt: string | null;
}

export const activeSession = <Row extends Session>(call: Call, sessions: Table<Row>): Row | undefined =>
  ofLatestPregnancy(call, sessions).find(({ endedAt }) => endedAt === null);

/** The latest first. */
export const endedSessions = <Row extends Session>(call: Call, sessions: Table<Row>): Row[] =>
  ofLatestPregnancy(call, sessions)
    .filter(({ endedAt }) => endedAt !== null)
    .sort((a, b) => b.startedAt.localeCompare(a.startedAt));

export const requestedSession = <Row extends Session>(call: Call, sessions: Table<Row>): Row =>
  own(call, sessions).get(call.req.param('id') ?? '') ?? refuse(404, 'There is no such session');

/**
 * An unknown id is refused with 404 before the end is looked at, so 409 means a session that
 * exists but has ended.
 */
export function runningSession<Row extends Session>(call: Call, sessions: Table<Row>): Row {
  const session = requestedSession(call, sessions);
  return session.endedAt === null ? session : refuse(409, 'This session has ended');
}
