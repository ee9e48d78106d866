import type { DailyLog, TestPhoto } from '@ambrel/api-client';
import { createStore } from 'zustand/vanilla';

import { createLogFormFields } from './logFormFields';
import { toLogForm, toTestEntry, type LogFormValue, type LogTestEntry } from './logFormValue';

interface LogFormState {
  form: LogFormValue;
  /** How often she has changed something since the day was opened. */
  changes: number;
  /** How many of these changes the last save took along. Null before the first one. */
  savedChanges: number | null;
}

export const isUnsaved = ({ changes, savedChanges }: LogFormState) => changes !== (savedChanges ?? 0);
export const isSaved = ({ changes, savedChanges }: LogFormState) => changes === savedChanges;

export type LogFormStore = ReturnType<typeof createLogFormStore>;

/** One day on the screen, from its opening until she leaves it or turns to another day. */
export function createLogFormStore(form: LogFormValue) {
  const store = createStore<LogFormState>(() => ({ form, changes: 0, savedChanges: null }));
  const { getState, setState } = store;

  const fields = createLogFormFields((next) =>
    setState((state) => ({ form: { ...state.form, ...next(state.form) }, changes: state.changes + 1 })),
  );

  /** Takes a value that is not of her making. What she has typed meanwhile is worth more. */
  const offer = (value: LogFormValue): boolean => {
    const isUntouched = getState().changes === 0;
    if (isUntouched) setState({ form: value });
    return isUntouched;
  };

  return {
    ...store,
    fields,
    offer,

    /** Follows the service until she changes something, and after that only with the addresses of the pictures. */
    follow(log: DailyLog) {
      if (offer(toLogForm(log))) return;
      const { form } = getState();
      const testPhotos = form.testPhotos.map((test) => withFreshAddress(test, log.testPhotos));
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

    markSaved: (savedChanges: number) => setState({ savedChanges }),
    /** Starts the day over with what the service holds now. */
    reset: (log: DailyLog | null) => setState({ form: toLogForm(log), changes: 0, savedChanges: null }),
  };
}

function withFreshAddress(test: LogTestEntry, stored: TestPhoto[]): LogTestEntry {
  if (!isWebAddress(test.uri)) return test;
  const fresh = stored.find(({ id }) => id === test.id)?.imageUrl;
  return fresh && fresh !== test.uri ? { ...test, uri: fresh } : test;
}

const isWebAddress = (uri: string | null) => uri !== null && /^https?:/i.test(uri);
