import { BUMP_PHOTOS_KEY } from '@ambrel/api-client';
import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

/**
 * The links to the pictures run out, so one that doesn't load fetches the list again. Once for each link: it may be the
 * picture itself.
 */
export function useBrokenPictures(): (url: string) => void {
  const cache = useQueryClient();
  const brokenUrls = useRef(new Set<string>());
  return (url) => {
    if (brokenUrls.current.has(url)) return;
    brokenUrls.current.add(url);
    void cache.invalidateQueries({ queryKey: BUMP_PHOTOS_KEY });
  };
}
