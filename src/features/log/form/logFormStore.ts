import type { DailyLog, TestPhoto } from '@ambrel/api-client';
import { createStore } from 'zustand/vanilla';

import { createLogFormFields } from './logFormFields';
import type { LogDraft } from './logDraft';
import { digestOf, toLogForm, toTestEntry, type LogFormValue, type LogTestEntry } from './logFormValue';

interface LogFormState {
  form: LogFormValue;
  /** The day as the service holds it, on which her changes stand. The same object until there are some. */
  stored: LogFormValue;
  /** How often she has changed something since the day was opened. */
  changes: number;
  /** How many of these changes the last save took along. Null before the first one. */
  savedChanges: number | null;
}

export const isUnsaved = ({ changes, savedChanges }: LogFormState) => changes !== (savedChanges ?? 0);
/** Something on the screen is hers and only there. A restored draft counts, though she has not touched it yet. */
export const isWorthKeeping = (state: LogFormState) => state.form !== state.stored && !isSaved(state);
export const isSaved = ({ changes, savedChanges }: LogFormState) => changes === savedChanges;

export type LogFormStore = ReturnType<typeof createLogFormStore>;

/** One day on the screen, from its opening until she leaves it or turns to another day. */
export function createLogFormStore(form: LogFormValue) {
  const store = createStore<LogFormState>(() => ({ form, stored: form, changes: 0, savedChanges: null }));
  const { getState, setState } = store;

  const fields = createLogFormFields((next) =>
    setState((state) => ({ form: { ...state.form, ...next(state.form) }, changes: state.changes + 1 })),
  );

  return {
    ...store,
    fields,

    /** Brings back what she had not saved, unless she has typed meanwhile or the stored day is no longer the same. */
    restore({ form, basis }: LogDraft): boolean {
      const { changes, stored } = getState();
      if (changes > 0 || basis !== digestOf(stored)) return false;
      setState({ form: { ...form, testPhotos: mergeTests(form.testPhotos, stored.testPhotos) } });
      return true;
    },

    /** Follows the service until there are changes of hers, and after that only with the addresses of the pictures. */
    follow(log: DailyLog) {
      const latest = toLogForm(log);
      const { form, stored, changes } = getState();
      const isRestored = form !== stored && digestOf(latest) === digestOf(stored);
      if (changes === 0 && !isRestored) return setState({ form: latest, stored: latest });

      const testPhotos = form.testPhotos.map((test) => withFreshAddress(test, latest.testPhotos));
      if (testPhotos.some((test, i) => test !== form.testPhotos[i]))
        setState({ form: { ...form, testPhotos } });
    },

    /** Lets an entry be the test that the service has made of it. False when she has removed it meanwhile. */
    adoptTest(entry: LogTestEntry, stored: TestPhoto): boolean {
      const { form } = getState();
      const index = form.testPhotos.findIndex(
        (test) => test === entry || (test.testType === entry.testType && test.id === entry.id),
      );
      const { id, uri } = toTestEntry(stored);
      const testPhotos = form.testPhotos.map((test, i) =>
        i === index ? { ...test, id, uri: test.uri === entry.uri ? uri : test.uri } : test,
      );
      setState({ form: { ...form, testPhotos } });
      return index !== -1;
    },

    /** The service has taken the day. What she changes from now on stands on this. */
    markStored: (log: DailyLog) => setState({ stored: toLogForm(log) }),
    markSaved: (savedChanges: number) => setState({ savedChanges }),
    /** Starts the day over with what the service holds now. */
    reset(log: DailyLog | null) {
      const form = toLogForm(log);
      setState({ form, stored: form, changes: 0, savedChanges: null });
    },
  };
}

/** The tests that the service holds, as she has changed them, and then those that it has never seen. */
const mergeTests = (hers: LogTestEntry[], stored: LogTestEntry[]): LogTestEntry[] => [
  ...stored.map((test) => withFreshAddress(hers.find(({ id }) => id === test.id) ?? test, stored)),
  ...hers.filter(({ id }) => !id),
];

function withFreshAddress(test: LogTestEntry, stored: LogTestEntry[]): LogTestEntry {
  if (!isWebAddress(test.uri)) return test;
  const fresh = stored.find(({ id }) => id === test.id)?.uri;
  return fresh && fresh !== test.uri ? { ...test, uri: fresh } : test;
}

const isWebAddress = (uri: string | null) => uri !== null && /^https?:/i.test(uri);
