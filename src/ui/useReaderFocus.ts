import { useEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';

import { moveReaderTo } from '@/platform/readerFocus';

export type ReaderFocus = ReturnType<typeof useReaderFocus>;

/**
 * For the heading, the field or the button that comes where something else was pressed away: each time that `shown`
 * changes, a screen reader goes on there. It would begin the screen anew otherwise.
 */
export function useReaderFocus(shown: unknown) {
  const place = useRef<HostInstance | null>(null);
  const before = useRef(shown);
  useEffect(() => {
    if (before.current === shown) return;
    before.current = shown;
    if (place.current) return moveReaderTo(place.current);
  }, [shown]);
  return { ref: (element: HostInstance | null) => void (place.current = element), accessible: true };
}
