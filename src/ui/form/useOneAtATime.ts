import { useRef, useState } from 'react';

/**
 * Does one thing at a time. On a busy phone a second press comes before the button is seen to sleep: it does nothing, or
 * she would have taken two pills.
 */
export function useOneAtATime() {
  const isBusy = useRef(false);
  const [isRunning, setIsRunning] = useState(false);

  /** Answers nothing when something else is still running. */
  const run = async <Answer>(work: () => Promise<Answer>): Promise<Answer | undefined> => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setIsRunning(true);
    try {
      return await work();
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  };

  return { run, isRunning };
}
