import { createContext, useContext } from 'react';
import { useStore } from 'zustand';
import { useShallow } from 'zustand/react/shallow';

import type { LogFormFields } from './logFormFields';
import type { LogFormStore } from './logFormStore';
import type { LogFormValue } from './logFormValue';

export const LogFormContext = createContext<LogFormStore | null>(null);

export function useLogFormStore(): LogFormStore {
  const store = useContext(LogFormContext);
  if (!store) throw new Error('This belongs into a log form');
  return store;
}

/**
 * What a section shows of the day. It is rendered again only when that changes, so select no more than it shows:
 * `useLogFormValue((form) => form.notes)`.
 */
export function useLogFormValue<Part>(select: (form: LogFormValue) => Part): Part {
  return useStore(
    useLogFormStore(),
    useShallow((state) => select(state.form)),
  );
}

/** The ways to change the day. They stay the same for as long as it is open. */
export const useLogFormFields = (): LogFormFields => useLogFormStore().fields;
