import type { DailyLog, TestPhoto } from '@ambrel/api-client';

import { own, type Call } from '../http';
import { pictureLink, pictures } from '../pictures/pictures';

/** A log is stored without links, since they run out. Each answer gets fresh ones for the tests that have a picture. */
export const withPictureLinks = (call: Call, log: DailyLog): DailyLog => ({
  ...log,
  testPhotos: log.testPhotos.map((photo) => withPictureLink(call, photo)),
});

export function withPictureLink(call: Call, photo: TestPhoto): TestPhoto {
  const hasPicture = own(call, pictures).get(photo.id) !== undefined;
  return hasPicture
    ? { ...photo, imageUrl: pictureLink(call, { owner: call.var.account.id, id: photo.id }) }
    : photo;
}

export function forgetTestPictures(call: Call, photos: TestPhoto[]): void {
  for (const { id } of photos) own(call, pictures).remove(id);
}
