import type { UseQueryResult } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

const PATIENCE_MS = 2500;

/**
 * Whether a screen should still wait for the records that decide where its parts stand, so that nothing moves while she
 * reads. It waits for their first try alone, and not for long: what is late or fails shows that in its own place.
 */
export function useIsGathering(queries: UseQueryResult[]): boolean {
  const [isOver, setIsOver] = useState(false); // for good: another try must not take away what she sees
  const isGathering =
    !isOver && queries.some(({ isLoading, failureCount }) => isLoading && failureCount === 0);
  if (!isGathering && !isOver) setIsOver(true);

  useEffect(() => {
    const timer = setTimeout(() => setIsOver(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isGathering;
}
