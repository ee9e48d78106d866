import type { DailyLog, TestPhoto } from '@ambrel/api-client';
import { createStore } from 'zustand/vanilla';

import { createLogFormFields } from './logFormFields';
import type { LogDraft } from './logDraft';
import { isSame, toLogForm, toTestEntry, type LogFormValue, type LogTestEntry } from './logFormValue';
import { mergeDays } from './mergeDays';

interface LogFormState {
  form: LogFormValue;
  /** The day as the service holds it, on which her changes stand. The same object as the form while there are none. */
  stored: LogFormValue;
  /** How often she has changed something since the day was opened. */
  changes: number;
  /** How many of these changes the last save took along. Null before the first one. */
  savedChanges: number | null;
  /** What she had left unsaved, until she goes on with it. */
  draft: LogDraft | null;
}

/** Something on the screen is hers and only there. A restored draft counts, though she has not touched it yet. */
export const isWorthKeeping = ({ form, stored }: LogFormState) => form !== stored;
export const isUnsaved = (state: LogFormState) =>
  isWorthKeeping(state) && state.changes !== (state.savedChanges ?? 0);
export const isSaved = ({ changes, savedChanges }: LogFormState) => changes === savedChanges;

export type LogFormStore = ReturnType<typeof createLogFormStore>;

/** One day on the screen, from its opening until she leaves it or turns to another day. */
export function createLogFormStore(date: string, form: LogFormValue) {
  const store = createStore<LogFormState>(() => ({
    form,
    stored: form,
    changes: 0,
    savedChanges: null,
    draft: null,
  }));
  const { getState, setState } = store;

  const fields = createLogFormFields((next) =>
    setState((state) => ({
      form: { ...state.form, ...next(state.form) },
      changes: state.changes + 1,
      draft: null,
    })),
  );

  const stand = (form: LogFormValue, stored: LogFormValue) =>
    setState({ form: isSame(form, stored) ? stored : form, stored });

  return {
    ...store,
    date,
    fields,

    /** Brings back what she had not saved. False when the day holds it all. */
    restore(draft: LogDraft): boolean {
      const { form, stored, changes } = getState();
      const restored = withDraft(form, draft);
      if (isSame(restored, form)) return false;
      if (changes === 0) setState({ draft });
      stand(restored, stored);
      return true;
    },

    /** Takes in what others have written into the day, wherever she hasn't changed it. */
    follow(log: DailyLog | null) {
      const { form, stored, draft } = getState();
      const latest = toLogForm(log);
      const merged = draft
        ? withDraft(latest, draft)
        : mergeDays({ base: stored, mine: form, theirs: latest });
      stand(merged, latest);
    },

    /** The service has taken the day as it was sent, all but the tests. What she has changed since stands on this. */
    markStored(sent: LogFormValue, log: DailyLog) {
      const { form, stored } = getState();
      const latest = toLogForm(log);
      const base = { ...sent, testPhotos: stored.testPhotos };
      stand(mergeDays({ base, mine: form, theirs: latest }), latest);
      setState({ draft: null });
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
          return { ...other, id: test.id, uri: other.uri === entry.uri ? test.uri : other.uri };
        return other.id === test.id ? [] : other; // the day itself may have brought it sooner
      });
      const storedTests = stored.testPhotos.filter(({ id }) => id !== test.id);
      stand({ ...form, testPhotos }, { ...stored, testPhotos: [...storedTests, test] });
      return index !== -1;
    },

    markSaved: (savedChanges: number) => setState({ savedChanges }),
    /** Starts the day over with what the service holds now. */
    reset(log: DailyLog | null) {
      const form = toLogForm(log);
      setState({ form, stored: form, changes: 0, savedChanges: null, draft: null });
    },
  };
}

/** What was stored after she had left the draft is newer, and holds. */
const withDraft = (day: LogFormValue, { form, stored }: LogDraft) =>
  mergeDays({ base: stored, mine: day, theirs: form });
