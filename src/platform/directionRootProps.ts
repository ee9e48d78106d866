/*
 * What `DirectionRoot` takes on either platform; only the browser's reads `locale`.
 */
import type { ReactNode } from 'react';

export interface DirectionRootProps {
  locale: string;
  children: ReactNode;
}
