import type { ReactNode } from 'react';

/** The phone turns the whole layout by itself. */
export function DirectionRoot({ children }: { children: ReactNode }) {
  return children;
}
