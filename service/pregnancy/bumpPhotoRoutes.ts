/*
 * Stores, lists and deletes the photos of a pregnancy. A photo's details and its picture lie in
 * two tables under the same id, so an upload writes both and a delete removes both. The list
 * covers the latest pregnancy alone, and withLink makes the image link anew for each answer.
 */
import { randomUUID } from 'node:crypto';

import type { BumpPhoto } from '@ambrel/api-client';
import { bumpPhotoUploadSchema } from '@ambrel/domain';

import { form, own, refuse, routes, type Call } from '../http';
import { pictureFile, pictureLink, pictures } from '../pictures/pictures';
import { table } from '../store';
import { latestPregnancyId, ofLatestPregnancy, type OfPregnancy } from './pregnancies';

/** Stored without its link, since links run out. */
type StoredPhoto = Omit<BumpPhoto, 'imageUrl'> & OfPregnancy & { caption?: string };

export const bumpPhotos = table<StoredPhoto>('bump-photos');

export function bumpPhotoRoutes() {
  return routes()
    .get('/pregnancy/bump-photos', (call) => {
      const photos = ofLatestPregnancy(call, bumpPhotos);
      const oldestFirst = photos.sort((a, b) => a.createdAt.localeCompare(b.createdAt));
      return call.json(oldestFirst.map((photo) => withLink(call, photo)));
    })
    .post('/pregnancy/bump-photos/upload', async (call) => {
      // The file is split off here so that the stored details don't carry it.
      const { file, ...details } = await form(call, bumpPhotoUploadSchema.extend({ file: pictureFile }));
      const photo = {
        ...details,
        id: randomUUID(),
        pregnancyId: latestPregnancyId(call),
        createdAt: call.var.service.now().toISOString(),
      };
      own(call, pictures).put(photo.id, file);
      return call.json(withLink(call, own(call, bumpPhotos).put(photo.id, photo)), 201);
    })
    .delete('/pregnancy/bump-photos/:id', (call) => {
      const id = call.req.param('id');
      // The photo's row decides: an id without one is refused before the pictures are touched, so
      // this route can't remove a picture that isn't a bump photo.
      if (!own(call, bumpPhotos).remove(id)) refuse(404, 'There is no such photo');
      own(call, pictures).remove(id);
      return call.body(null, 204);
    });
}

const withLink = (call: Call, photo: StoredPhoto): BumpPhoto => ({
  ...photo,
  imageUrl: pictureLink(call, { owner: call.var.account.id, id: photo.id }),
});
