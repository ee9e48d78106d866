import { cors } from 'hono/cors';

import { refuse, routes } from '../http';
import { articlePictures } from './articlePictures';
import { avatarPictures } from './avatarPictures';
import { fetalSizePictures } from './fetalSizePictures';
import { personalityPictures } from './personalityPictures';

/** The public pictures. An image view sends no token, so whoever has the address may see them. */
export function storageRoutes() {
  return routes()
    .use(cors())
    .route('/articles', articlePictures())
    .route('/fetal-size', fetalSizePictures())
    .route('/mbti', personalityPictures())
    .route('/users', avatarPictures())
    .all('*', () => refuse(404, 'There is no such picture'));
}
