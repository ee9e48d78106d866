import type { DailyLog, TestPhoto } from '@ambrel/api-client';
import { createStore } from 'zustand/vanilla';

import { createLogFormFields } from './logFormFields';
import type { LogDraft } from './logDraft';
import { isSame, toLogForm, toTestEntry, type LogFormValue, type LogTestEntry } from './logFormValue';
import { mergeDays } from './mergeDays';

interface LogFormState {
  form: LogFormValue;
  /** The day as the service holds it, on which her changes stand. */
  stored: LogFormValue;
  /** The service has a log of the day. */
  isLogged: boolean;
  /** How often she has changed something since the day was opened. */
  changes: number;
  /** How many of these changes the last save took along. Null before the first one. */
  savedChanges: number | null;
  /** What a save takes along that is under way. */
  sending: { form: LogFormValue; changes: number } | null;
  /** What she had left unsaved, until she goes on with it. */
  draft: LogDraft | null;
  /** She finds changes that she had left behind, and has not been told yet. */
  isRestored: boolean;
}

/** Something on the screen is hers and only there. A restored draft counts, though she has not touched it yet. */
export const isWorthKeeping = ({ form, stored }: LogFormState) => !isSame(form, stored);
export const isUnsaved = (state: LogFormState) =>
  isWorthKeeping(state) && state.changes !== (state.sending?.changes ?? state.savedChanges ?? 0);
export const isSaved = ({ changes, savedChanges }: LogFormState) => changes === savedChanges;

export type LogFormStore = ReturnType<typeof createLogFormStore>;

/** One day as she edits it. */
export function createLogFormStore(date: string, log: DailyLog | null) {
  const untouched = (log: DailyLog | null): LogFormState => {
    const form = toLogForm(log);
    const isLogged = log !== null;
    return {
      form,
      stored: form,
      isLogged,
      changes: 0,
      savedChanges: null,
      sending: null,
      draft: null,
      isRestored: false,
    };
  };
  const store = createStore<LogFormState>(() => untouched(log));
  const { getState, setState } = store;

  const fields = createLogFormFields((next) =>
    setState((state) => ({
      form: { ...state.form, ...next(state.form, state.stored) },
      changes: state.changes + 1,
      draft: null,
    })),
  );

  return {
    ...store,
    date,
    fields,
    /** Tests that others have replaced. One that could not be deleted is tried again at the next save. */
    outdatedTests: new Set<string>(),

    /** Brings back what she had not saved, unless the day holds it all. */
    restore(draft: LogDraft) {
      const { form, changes } = getState();
      const restored = withDraft(form, draft);
      if (isSame(restored, form)) return;
      setState({ form: restored, draft: changes === 0 ? draft : null, isRestored: true });
    },

    /** Takes in what others have written into the day, wherever she hasn't changed it. */
    follow(log: DailyLog | null) {
      const { form, stored, draft, sending } = getState();
      const latest = toLogForm(log);
      const withLatest = (mine: LogFormValue) => mergeDays({ base: stored, mine, theirs: latest });
      setState({
        form: draft ? withDraft(latest, draft) : withLatest(form),
        stored: latest,
        isLogged: log !== null,
        sending: sending && { ...sending, form: withLatest(sending.form) }, // or it would count as hers
      });
    },

    /** Answers the day as a save takes it along now. */
    send() {
      const { form, changes } = getState();
      setState({ sending: { form, changes } });
      return { form, changes };
    },

    /** The service has taken the day as it was sent, all but the tests. What she has changed since stands on this. */
    markStored(log: DailyLog) {
      const { form, stored, sending } = getState();
      const latest = toLogForm(log);
      const base = { ...(sending?.form ?? stored), testPhotos: stored.testPhotos };
      const merged = mergeDays({ base, mine: form, theirs: latest });
      setState({ form: merged, stored: latest, isLogged: true, draft: null });
    },

    /** Lets an entry be the test that the service has made of it. False when she has removed it meanwhile. */
    adoptTest(entry: LogTestEntry, answer: TestPhoto): boolean {
      const { form, stored } = getState();
      const test = toTestEntry(answer);
      const index = form.testPhotos.findIndex(
        (other) => other === entry || (other.testType === entry.testType && other.id === entry.id),
      );
      const testPhotos = form.testPhotos.flatMap((other, i) => {
        if (i === index)
          return { ...test, ...other, id: test.id, uri: other.uri === entry.uri ? test.uri : other.uri };
        return other.id === test.id ? [] : other; // the day itself may have brought it sooner
      });
      const storedTests = stored.testPhotos.filter(({ id }) => id !== test.id);
      setState({
        form: { ...form, testPhotos },
        stored: { ...stored, testPhotos: [...storedTests, test] },
      });
      return index !== -1;
    },

    markSaved: (savedChanges: number) => setState({ savedChanges }),

    /** Throws away what she has changed. What a save has taken along is no longer hers to take back. */
    discard() {
      const { stored, sending, savedChanges } = getState();
      setState({ form: stored, changes: savedChanges ?? 0, ...sending, draft: null });
    },

    /** Starts the day over with what the service holds now. */
    reset: (log: DailyLog | null) => setState(untouched(log)),
  };
}

/** What was stored after she had left the draft is newer, and holds. A test whose answer got lost is in the day by now. */
function withDraft(day: LogFormValue, { form, stored }: LogDraft): LogFormValue {
  const isStored = (test: LogTestEntry) =>
    !test.id && day.testPhotos.some((other) => isSameTest(other, test));
  const testPhotos = form.testPhotos.filter((test) => !isStored(test));
  return mergeDays({ base: stored, mine: day, theirs: { ...form, testPhotos } });
}

/** By all but its picture, which has another address there. She enters one test of each kind. */
const isSameTest = (test: LogTestEntry, other: LogTestEntry) =>
  test.testType === other.testType &&
  test.lineIntensity === other.lineIntensity &&
  test.notes === other.notes &&
  !test.uri === !other.uri;
