import { useState } from 'react';

/** One thing that can fail: whether it is under way, and what to tell her when it went wrong. */
export function useAttempt(describe: (failure: unknown) => string = describeFailure) {
  const [error, setError] = useState('');
  const [isRunning, setIsRunning] = useState(false);

  const attempt = async (work: () => Promise<unknown>) => {
    if (isRunning) return; // the button sleeps meanwhile, the keyboard's own key doesn't
    setError('');
    setIsRunning(true);
    try {
      await work();
    } catch (failure) {
      setError(describe(failure));
    } finally {
      setIsRunning(false);
    }
  };

  return { attempt, isRunning, error, setError };
}

export function describeFailure(
  failure: unknown,
  otherwise = 'Something went wrong. Please try again.',
): string {
  return (failure instanceof Error && failure.message) || otherwise;
}
