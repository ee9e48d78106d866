import type { BumpPhoto } from '@ambrel/api-client';

/** The latest photo of every week that has one, the first week first. */
export function newestPhotos(photos: BumpPhoto[]): BumpPhoto[] {
  const byWeek = new Map<number, BumpPhoto>();
  for (const photo of photos) {
    const held = byWeek.get(photo.week);
    if (!held || Date.parse(photo.createdAt) > Date.parse(held.createdAt)) byWeek.set(photo.week, photo);
  }
  return [...byWeek.values()].sort((a, b) => a.week - b.week);
}
