/** The way to her bump photos, with the latest one. */
export function BumpPhotoCard() {
  return null;
}
