import { useState } from 'react';

import { useOneAtATime } from './useOneAtATime';

/** One thing that can fail: whether it is under way, and what to tell her when it went wrong. */
export function useAttempt(describe: (failure: unknown) => string = describeFailure) {
  const [error, setError] = useState('');
  const { run, isRunning } = useOneAtATime();

  const attempt = (work: () => Promise<unknown>) =>
    run(async () => {
      setError('');
      try {
        await work();
      } catch (failure) {
        setError(describe(failure));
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
