/*
 * Saves a draft for one user and day before each test, then loads it under changed conditions:
 * another owner, a later clock, or altered text in the store.
 */
import { plainStore } from '@/platform/plainStore';
import { logDraft } from './logDraft';
import { EMPTY_LOG_FORM } from './logFormValue';

const KEY = 'ambrel:log-draft';
const monday = { userId: 'mia', date: '2026-03-02' };
/**
 * SAD comes before CALM, against the alphabet, so that a lost order of choice would show.
 */
const form = { ...EMPTY_LOG_FORM, notes: 'tired', moods: new Map([['SAD', 8], ['CALM', 2]]) }; // prettier-ignore

const draft = { form, stored: EMPTY_LOG_FORM };

beforeEach(() => logDraft.save(monday, draft));
afterEach(() => jest.restoreAllMocks());

it('restores a draft for its own day and user only, and keeps it when others read or save theirs', async () => {
  for (const other of [
    { ...monday, date: '2026-03-03' },
    { ...monday, userId: 'lena' },
  ]) {
    expect(await logDraft.load(other)).toBeNull();
    // Clearing for another owner must leave Monday's draft in place, which the next load proves.
    await logDraft.clear(other);
  }
  const loaded = await logDraft.load(monday);
  expect(loaded).toEqual(draft);
  // toEqual does not compare the order of Map entries, so the keys are checked as a list.
  expect([...loaded!.form.moods.keys()]).toEqual(['SAD', 'CALM']);

  await logDraft.clear(monday);
  expect(await logDraft.load(monday)).toBeNull();
});

it('drops a draft after a day', async () => {
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now + 25 * 60 * 60 * 1000);
  expect(await logDraft.load(monday)).toBeNull();
  // Loading an expired draft also removes it from the store.
  expect(await plainStore.get(KEY)).toBeNull();
});

it('ignores a field that an older version stored otherwise, and a text that is no draft', async () => {
  const stored = JSON.parse((await plainStore.get(KEY))!);
  // A text is no array of pairs, so moods alone falls back to an empty map and the other fields
  // survive.
  await plainStore.set(KEY, JSON.stringify({ ...stored, data: { ...stored.data, moods: 'SAD' } }));
  expect((await logDraft.load(monday))?.form).toEqual({ ...form, moods: new Map() });

  await plainStore.set(KEY, '{"half":');
  expect(await logDraft.load(monday)).toBeNull();
});
