import { useEffect, useState } from 'react';

const LIMIT_MS = 2000;

/**
 * Whether the rest of a screen still waits for what is missing. For what decides which parts there are, and for nothing
 * else: each part has its `Place`. It ends for good, or the next fetch would take away what she sees.
 */
export function useWait(isMissing: boolean): boolean {
  const [isOver, setIsOver] = useState(!isMissing);
  if (!isMissing && !isOver) setIsOver(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), LIMIT_MS);
    return () => clearTimeout(timer);
  }, []);
  return !isOver;
}
