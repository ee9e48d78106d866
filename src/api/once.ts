import { hashKey } from '@tanstack/react-query';

import { getHttpStatus } from './httpStatus';
import { currentSession } from './requestContext';

interface Step {
  send: () => Promise<unknown>;
  /** Whether the service has it by now. */
  hasHappened: () => Promise<boolean>;
}

/** Does what happens once, such as the end of a pregnancy. A failure doesn't say that it hasn't: the record does. */
export async function doOnce({ send, hasHappened }: Step): Promise<void> {
  const session = currentSession();
  try {
    await send();
  } catch (failure) {
    if (session !== currentSession() || !(await hasHappened().catch(() => false))) throw failure;
  }
}

interface Creation<Answer> {
  /** The fields by which the new entry is found in the list. Those that the list lacks only tell two creations apart. */
  what: object;
  send: () => Promise<Answer>;
  /** Reads from the service where the new entry will stand. */
  list: () => Promise<(Answer & { id: string })[]>;
}

/** Later the same again is meant as another one, such as the test of the evening after that of the morning. */
const RETRY_MS = 60 * 60_000;

/** What was sent without an answer, and which entries had been there before. */
const unanswered = new Map<string, { known: string[]; until: number }>();

/**
 * Creates one entry, however often she has to press. A failure doesn't say that there is none: if the list has one more, and
 * it says what was sent, that is the answer. When the list can't be read either, or the service was only slow, the next
 * attempt finds it. So nothing is sent before the list is known.
 *
 * Several of a kind go one after the other, with `inTurn`, or one would be taken for the next.
 */
export async function createOnce<Answer>({ what, send, list: ask }: Creation<Answer>): Promise<Answer> {
  const session = currentSession();
  const list = () =>
    ask().catch((failure: unknown) => {
      if (session !== currentSession()) throw failure; // the next person's list would let it be sent to her account
      return ask(); // on a bad line a lost answer to this must not cost her the save
    });
  const key = hashKey([session, what]);
  const before = await list();
  const attempt = unanswered.get(key);
  const known = attempt && Date.now() < attempt.until ? attempt.known : before.map(({ id }) => id);
  const findNew = (entries: typeof before) =>
    entries.find((entry) => !known.includes(entry.id) && says(entry, what));

  try {
    const answer = findNew(before) ?? (await send());
    unanswered.delete(key);
    return answer;
  } catch (failure) {
    const isRefused = (getHttpStatus(failure) ?? 500) < 500;
    if (isRefused || session !== currentSession()) throw failure;
    unanswered.set(key, { known, until: Date.now() + RETRY_MS });
    const created = findNew(await list().catch(() => []));
    if (!created) throw failure;
    unanswered.delete(key);
    return created;
  }
}

const IS_TIME = /^\d{4}-\d\d-\d\dT/;

/** The service may trim a text, sort a list, write a time in another way, and tell less or more than it was told. */
function says(told: unknown, sent: unknown): boolean {
  if (told === undefined || sent === undefined) return true;
  if (isEmpty(told) || isEmpty(sent)) return isEmpty(told) && isEmpty(sent);
  if (Array.isArray(sent))
    return (
      Array.isArray(told) &&
      told.length === sent.length &&
      sent.every((item) => told.some((other) => says(other, item)))
    );
  if (typeof sent === 'object')
    return Object.entries(sent!).every(([name, value]) =>
      says((told as Record<string, unknown>)[name], value),
    );
  if (typeof sent !== 'string' || typeof told !== 'string') return told === sent;
  return told.trim() === sent.trim() || (IS_TIME.test(sent) && Date.parse(told) === Date.parse(sent));
}

const isEmpty = (value: unknown) => value == null || (typeof value === 'string' && value.trim() === '');
