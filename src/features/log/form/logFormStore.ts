import { createStore } from 'zustand/vanilla';

import { createLogFormFields } from './logFormFields';
import type { LogFormValue } from './logFormValue';

interface LogFormState {
  form: LogFormValue;
  /** She has changed something since the day was opened. */
  isDirty: boolean;
  /** Everything that she changed has been saved. */
  saved: boolean;
}

export type LogFormStore = ReturnType<typeof createLogFormStore>;

/** One day on the screen, from its opening until she leaves it or turns to another day. */
export function createLogFormStore(form: LogFormValue) {
  const store = createStore<LogFormState>(() => ({ form, isDirty: false, saved: false }));
  const fields = createLogFormFields((next) =>
    store.setState((state) => ({
      form: { ...state.form, ...next(state.form) },
      isDirty: true,
      saved: false,
    })),
  );
  return { ...store, fields };
}
