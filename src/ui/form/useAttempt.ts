import { currentSession } from '@ambrel/api-client';
import { useEffect, useRef, useState } from 'react';

import { useSnackbar } from '../overlays/SnackbarProvider';
import { useOneAtATime } from './useOneAtATime';

/**
 * One thing that can fail: whether it is under way, and what to tell her when it went wrong. Where that would stand is
 * gone when she has left meanwhile: then a toast says it.
 */
export function useAttempt(describe: (failure: unknown) => string = describeFailure) {
  const { show } = useSnackbar();
  const [error, setError] = useState('');
  const { run, isRunning } = useOneAtATime();

  const isThere = useRef(true);
  useEffect(() => {
    isThere.current = true;
    return () => {
      isThere.current = false;
    };
  }, []);

  const attempt = (work: () => Promise<unknown>) =>
    run(async () => {
      const session = currentSession();
      setError('');
      try {
        await work();
      } catch (failure) {
        const message = describe(failure);
        if (isThere.current) setError(message);
        else show({ message, type: 'error', session });
      }
    });

  return { attempt, isRunning, error, setError };
}

export function describeFailure(
  failure: unknown,
  otherwise = 'Something went wrong. Please try again.',
): string {
  return (failure instanceof Error && failure.message) || otherwise;
}
