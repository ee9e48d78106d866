import { currentSession } from './requestContext';

const latest = new Map<string, Promise<unknown>>();

/**
 * One after the other, what first reads and then writes the same: two at once, from a notification and on the screen, would know
 * nothing of each other. Unlike the `queue` of `useChange` it also goes on in the background. What waits ends with her session.
 */
export function inTurn<Answer>(what: string, work: () => Promise<Answer>): Promise<Answer> {
  const session = currentSession();
  const queue = `${session} ${what}`;
  const done = (latest.get(queue) ?? Promise.resolve()).then(() => {
    if (session !== currentSession()) throw new Error('Her session has ended');
    return work();
  });
  const settled = done
    .catch(() => {})
    .then(() => void (latest.get(queue) === settled && latest.delete(queue)));
  latest.set(queue, settled);
  return done;
}
