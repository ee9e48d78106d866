import type { DirectionRootProps } from './directionRootProps';

/** The phone turns the whole layout by itself. */
export function DirectionRoot({ children }: DirectionRootProps) {
  return children;
}
