import { useState } from 'react';
import type { z } from 'zod';

import { fieldErrors as messagesOf } from './fieldErrors';
import { useAttempt } from './useAttempt';

/**
 * What she has filled in, and the way it is sent: checked by the request's own shape, and sent just as it was checked.
 * What is wrong stands under its field, what fails later in `error`.
 */
export function useForm<Values extends Record<string, unknown>>(initial: Values) {
  const { attempt, isRunning: isSending, error, setError } = useAttempt();
  const [values, setValues] = useState(initial);
  const [fieldErrors, setFieldErrors] = useState<Partial<Record<string, string>>>({});

  const set = (changes: Partial<Values>) => setValues((current) => ({ ...current, ...changes }));

  /** For a text field: `<TextInput {...field('email')} />`. */
  const field = <Name extends keyof Values & string>(name: Name) => ({
    value: values[name],
    onChangeText: (text: string) => set({ [name]: text } as Partial<Values>),
    error: fieldErrors[name],
  });

  /** Sends the values, or the `body` that was made of them. */
  const submit = async <Checked>(
    shape: z.ZodType<Checked>,
    send: (checked: Checked) => Promise<unknown>,
    body: unknown = values,
  ) => {
    const checked = shape.safeParse(body);
    setFieldErrors(checked.success ? {} : messagesOf(checked.error));
    setError('');
    if (checked.success) await attempt(() => send(checked.data));
  };

  return { values, set, field, fieldErrors, submit, isSending, error, setError };
}
