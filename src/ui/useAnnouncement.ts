import { useEffect } from 'react';

import { announce } from '@/platform/announce';

/** Says aloud what she must not miss, once, as the caller appears: a screen reader leaves unsaid what comes as a whole. */
export function useAnnouncement(text: string): void {
  useEffect(() => announce(text), [text]);
}
