import { useEffect, useEffectEvent } from 'react';

import type { LocalFile } from './localFile';
import { plainStore } from './plainStore';

// Android may end the app while she is in the camera. Her picture then comes with the next start, when nobody waits for it
// any more. So the phone keeps in mind where it belongs: she is led back there, and finds it.

/** A screen, and after "#" what the picture is for there. */
export type PicturePlace = `/(app)/${string}`;

const KEY = 'picture_place';

let found: { place: string; picture: LocalFile } | null = null;

/** Keeps the place in mind for as long as she chooses. */
export async function forPlace<Answer>(place: PicturePlace, choose: () => Promise<Answer>): Promise<Answer> {
  void plainStore.set(KEY, place).catch(() => {}); // not waited for: a browser opens its picker only at once
  try {
    return await choose();
  } finally {
    void plainStore.remove(KEY).catch(() => {});
  }
}

/** After a start: asks the phone for a picture that it kept, and answers the screen to which it belongs. */
export async function findLostPicture(ask: () => Promise<LocalFile | null>): Promise<string | null> {
  found = null; // one that nobody has taken belonged to whoever was here before
  const place = await plainStore.get(KEY);
  if (!place) return null;
  await plainStore.remove(KEY);
  const picture = await ask();
  if (!picture) return null;
  found = { place, picture };
  return place.split('#')[0]!;
}

/** Hands over the picture that belongs to this screen, as soon as the screen is there. */
export function useLostPicture(
  screen: PicturePlace,
  onPicture: (picture: LocalFile, purpose: string) => void,
): void {
  const handOver = useEffectEvent(() => {
    const lost = takeLostPicture(screen);
    if (lost) onPicture(lost.picture, lost.purpose);
  });
  useEffect(() => handOver(), []);
}

/** For a screen that has more to do first. */
export function takeLostPicture(screen: PicturePlace): { picture: LocalFile; purpose: string } | null {
  const [foundScreen, purpose = ''] = found?.place.split('#') ?? [];
  if (!found || foundScreen !== screen) return null;
  const { picture } = found;
  found = null;
  return { picture, purpose };
}
