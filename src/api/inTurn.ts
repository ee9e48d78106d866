import { currentSession } from './requestContext';

const latest = new Map<string, Promise<unknown>>();

/**
 * One after the other, what first reads and then writes the same: two at once, from a notification and on the screen, would know
 * nothing of each other. What waits ends with her session.
 *
 * `before` is the answer of what it has waited for, unless that failed. Where each writes a whole record and answers with it,
 * the next has no need to read it again.
 */
export function inTurn<Answer>(what: string, work: (before?: Answer) => Promise<Answer>): Promise<Answer> {
  const session = currentSession();
  const queue = `${session} ${what}`;
  const done = (latest.get(queue) ?? Promise.resolve()).then((before) => {
    if (session !== currentSession()) throw new Error('Her session has ended');
    return work(before as Answer | undefined);
  });
  const settled = done
    .catch(() => undefined)
    .finally(() => latest.get(queue) === settled && latest.delete(queue));
  latest.set(queue, settled);
  return done;
}
