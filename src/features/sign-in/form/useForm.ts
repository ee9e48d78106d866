import { useState } from 'react';
import type { z } from 'zod';

import { fieldErrors as messagesOf } from './fieldErrors';
import { useAttempt } from './useAttempt';

/** Sends what she typed once it is right, and else says what is wrong, under the field where it is wrong. */
export function useForm<Field extends string>() {
  const { attempt, isRunning: isSending, error, setError } = useAttempt();
  const [fieldErrors, setFieldErrors] = useState<Partial<Record<Field, string>>>({});

  const submit = async <Typed>(
    shape: z.ZodType<Typed>,
    typed: Typed,
    send: (typed: Typed) => Promise<unknown>,
  ) => {
    const checked = shape.safeParse(typed);
    setFieldErrors(checked.success ? {} : messagesOf(checked.error));
    setError('');
    if (checked.success) await attempt(() => send(typed));
  };

  return { submit, isSending, fieldErrors, error, setError };
}
