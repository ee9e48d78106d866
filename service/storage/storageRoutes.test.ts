/*
 * Sends requests straight to the service's app, without a port, to check that the pictures named
 * by the domain and the article library can be had, and that source files beside them can't.
 */
import { FETAL_SIZE_BY_WEEK, getMbtiImagePaths, MBTI_TYPES } from '@ambrel/domain';

import { LIBRARY } from '../articles/articles';
import { LocalService } from '../service';

const storage = new LocalService().app;

it('has every picture that the app asks for', async () => {
  const paths = [
    ...Object.values(FETAL_SIZE_BY_WEEK).map(({ imagePath }) => imagePath),
    ...Object.keys(MBTI_TYPES).flatMap(getMbtiImagePaths),
    ...LIBRARY.flatMap(({ slug, hasPicture }) => (hasPicture === false ? [] : `articles/${slug}.png`)),
  ];
  const answers = await Promise.all(
    paths.map(async (path) => [
      path,
      (await storage.request(`/ambrel-avatars/${path}`, { method: 'HEAD' })).status,
    ]),
  );
  // Comparing the failures with an empty list makes a failed run show every missing path with its
  // status.
  expect(answers.filter(([, status]) => status !== 200)).toEqual([]);
});

it.each([
  '/ambrel-avatars/storageRoutes.ts',
  '/ambrel-avatars/../storageRoutes.ts',
  '/ambrel-avatars/%2e%2e/storageRoutes.ts',
])('shows nothing else: %s', async (path) => {
  expect((await storage.request(path)).status).toBe(404);
});
