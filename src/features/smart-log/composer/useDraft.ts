import type { LocalFile } from '@ambrel/api-client';
import { useEffect, useRef, useState } from 'react';

import { useLostPicture } from '@/platform/lostPicture';

export const MAX_PHOTOS = 4;

/** What she is about to say. */
export function useDraft() {
  const [text, setText] = useState('');
  const [photos, setPhotos] = useState<LocalFile[]>([]);
  useLostPicture('/(app)/smart-log', (picture) => setPhotos([picture]));
  const latestPhotos = useRef(photos);
  useEffect(() => {
    latestPhotos.current = photos;
  }, [photos]);

  return {
    text,
    setText,
    photos,
    setPhotos,
    /** For whoever has waited for something: she may have removed one meanwhile. */
    photosNow: () => latestPhotos.current,
    /** Returns to her what did not arrive, unless she has begun something else. */
    restore(unsentText: string, unsentPhotos: LocalFile[]) {
      setText((typed) => (typed.trim() ? typed : unsentText));
      setPhotos((chosen) => (chosen.length > 0 ? chosen : unsentPhotos));
    },
  };
}
